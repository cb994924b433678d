/** Every window of the game, and what it is opened with in the village of `settleGrownVillage`. */

import { MAIN_HOUSE } from '../../rules/ids.ts'
import { rowId } from '../../tables/data/buildings.ts'
import type { WinName } from '../browser/Player.ts'

export interface Stop {
  params?: unknown
  /** Runs in the page and gives the parameters, where they are no plain data. */
  make?: () => unknown
  /** Runs in the page and leads there, where nobody opens the window itself. */
  reach?: () => unknown
  /** What closes it, if that is neither a button for closing nor a tap beside it. */
  exit?: string
  /** Ends by itself. */
  passes?: boolean
}

const [COINS, RICE] = [10000001, 10030001]
/** As `settleGrownVillage` has built them. */
const [FIELD, GRAIN_SHOP] = [101, 102]
const [DAILY_TASK, STAMP_SET, CARD, STORY, FIND] = [20001, 1, 301, 400001, 10001]
const [order, returned] = [
  { mapId: 1, orderId: 1 },
  { mapId: 1, orderId: 99 },
]
const held = { onlyId: 1, cardId: CARD, cardLv: 12, cardStar: 2 }
const reward = [1, 2, 5, 7].map(last => ({ id: 10000000 + last, num: 25 }))
const drawn = (count: number) => ({
  errorCode: 0,
  cardId: Array.from({ length: count }, (_, i) => CARD + i),
  raffleType: 1,
})

/** Runs in the page: a friend who has proposed, has become the lover, or is asked. */
async function meetNeighbour() {
  const { TimeManager } = await import('/src/core/TimeManager.ts')
  const { friendData } = await import('/src/module/friend/friendData.ts')
  const { LoveData } = await import('/src/module/love/LoveData.ts')
  const id = friendData.getFriendIDs().find(each => !friendData.isRobot(each))!
  LoveData.updateLoverData({ sex: 1, loveId: 0 })
  LoveData.addInviteData({ roleId: id, type: 1, time: TimeManager.serverTime + 3600 })
  return { id, roleId: id, roleID: id, success: false, pos: { x: 300, y: 500 } }
}

/** Runs in the page. These gifts are not on sale. */
async function openSeries() {
  const { ConfigManager } = await import('/src/core/ConfigManager.ts')
  for (const gift of Object.values(ConfigManager.getConfig('CardGift')!)) gift.open = 1
}

export const STOPS: Partial<Record<WinName, Stop>> = {
  // The village
  Buildmake: {},
  BuildInfoWin: { params: { buildID: 104 } },
  BuildingWin: { params: { buildId: FIELD, type: 0 } },
  BuildingUnlockProductTipsWin: { params: { productName: '大米', tips: '粮铺升到3级后可以生产', buildId: GRAIN_SHOP } },
  UnlockProductSlotWin: { params: { costNums: 1, buildId: FIELD } },
  SelectCardList: { params: { listType: 1, buildId: GRAIN_SHOP, isChange: false } },
  LackMaterialWin: {
    make: () => ({ buildId: 102, materials: [{ id: 10030001, num: 500 }], finishCB: () => {} }),
  },
  ShortTipsWin: { params: { materials: [{ id: RICE, num: 500 }] } },
  LackPeopleWin: {},
  LackTipsWin: { params: { type: COINS, count: 500 } },
  AccelerateNWin: { params: { type: 3, buildID: FIELD } },
  AccelerateQuicklyNWin: {
    make: async () => {
      const { TimeManager } = await import('/src/core/TimeManager.ts')
      return { type: 3, buildID: 101, itemData: { type: 3, endTime: TimeManager.serverTime + 3600 } }
    },
  },
  AreaUnlockWin: { params: { areaID: 1 } },
  MainBuildingWin: {},
  MainBuildingLvTipsWin: { params: rowId(MAIN_HOUSE, 5) },
  UnlockProduceWin: {},
  ConstructingWin: {},
  WarehouseWin: {},
  FruitTreeWin: { params: { buildID: 1 } },
  DecorationWin: {},
  WonderWin: {},
  LayoutWin: { params: { page: 'layout' }, exit: 'finish' },

  // Goods and gains
  Bag: {},
  ItemSell: {
    make: async () => {
      const { BagData } = await import('/src/module/bag/BagData.ts')
      const { ItemType } = await import('/src/module/bag/BagDefine.ts')
      return { itemId: BagData.getItemsByType(ItemType.Use)[0].itemId, type: 1 }
    },
  },
  Storehouse: {},
  StoreHouseAdWin: {},
  StorehouseSpecialTips: { params: { pos: { x: 300, y: 500 }, data: { cardCapcity: [], LargeCp: 50, total: 50 } } },
  ItemDesc: { params: { itemNo: RICE, count: 120 } },
  RewardTips: { params: reward, exit: 'btnReceive' },
  NotifyWin: { params: { title: '提示', content: '要把这块地留给小芳吗？' } },
  SysNotifyWin: { params: { title: '提示', content: '网络不太好，再试一次？' } },
  CommonUseTipsWin: { make: () => ({ callback: () => {} }) },
  LevelTipsWin: { params: 28 },
  Notice: {},
  Complain: {},
  QQGroup: {},

  // People
  CardListWin: {},
  CardInfoWin: { params: { index: 0, cardList: [held] } },
  CardDrawWin: {},
  PreviewCardList: {},
  DrawOneResult: { params: drawn(1) },
  DrawTenResult: { params: drawn(10) },
  DrawCardAni: { params: { type: 1, data: drawn(1) }, passes: true },
  LackDrawItemTips: { params: 1 },
  LvUpInfo: { params: { onlyId: 1, lv: 11 } },
  UpStarResultWin: { params: { onlyId: 1 } },
  cardAttrDesc: {},
  cardEnlargeWin: { params: CARD },
  newCardAniWin: { params: { cardId: CARD }, passes: true },
  skillAniWin: { params: { card: held, skillList: [1] }, passes: true },
  StampAlbum: {},
  StampListWin: {},
  StampInfoWin: { params: CARD },
  FetterWin: { params: STAMP_SET },
  FetterInfoWin: { params: STAMP_SET },

  // Trade
  TruckWin: {},
  TruckLogisticsInfoWin: { params: order },
  TruckOrderInfoWin: { params: { ...order, index: 0 } },
  TruckListWin: { params: order },
  TalentListWin: { params: order },
  TruckLvUpWin: {},
  TruckUnlockWin: { params: 2 },
  TruckLevelTipsWin: { params: { lv: 2 } },
  TruckEventWin: { params: returned },
  TruckSelectCardWin: {
    make: async () => {
      const { ConfigManager } = await import('/src/core/ConfigManager.ts')
      const condition = Object.values(ConfigManager.getConfig('RandomEvent')!).find(row => row.type === 2)
      return { mapId: 1, orderId: 99, listType: 1, condition }
    },
  },
  TrainWin: {},
  TrainLevelWin: {},
  TrainLvTipsWin: { params: { lv: 2 } },
  TrainOrderInfoWin: { params: { trainId: 1, index: 0 } },
  TrainRewardPreview: { params: { trainId: 1 } },
  Pedelar: { params: { pID: 1 } },
  PedlarTeaBoothWin: {},
  PedlarEnergyWin: {},
  ADDoubleWin: {
    make: () => ({ items: [{ itemNo: 10000001, itemNum: 300 }], callback1: () => {}, callback2: () => {} }),
  },

  // Goals
  Task: {},
  TaskBox: { params: DAILY_TASK },
  TaskFinish: { params: DAILY_TASK },
  TaskFloat: {
    make: async () => {
      const { UIManager } = await import('/src/core/UIManager.ts')
      const { WinType } = await import('/src/core/Define.ts')
      const target = UIManager.getWin(WinType.MainWin)!.contentPane.children[0]
      return { target, reward: [{ id: 10000001, num: 25 }], float: true }
    },
    passes: true,
  },
  TaskMainPassWin: { passes: true },
  TaskTimeLimitWin: {},

  Achievement: {},
  AchievementRewardWin: { params: { type: 'box', reward } },
  SignIn: {},
  SignInRewardWin: { params: 2 },
  RankWin: {},
  RankPointInfoWin: {},

  // Stories
  StorylineStoryDisplayWin: { params: { id: STORY, ignoreServer: true }, exit: 'jump' },
  StorylineChooseWin: {
    make: () => ({ next: [1, 2], answer: ['先回家看看', '先去村口坐坐'], callback: () => {} }),
    exit: 'list.[0]',
  },
  StorylineSingleWin: {
    make: async () => {
      const { storylineData } = await import('/src/module/storyline/storylineData.ts')
      const [first] = Object.values(storylineData.getTalkCfg()!)
      storylineData.setData([
        { id: 1, eid: first.id, type: 2, card: [301], partner: 0, itemList: [{ itemNo: 10000001, itemNum: 50 }] },
      ])
      return { uid: 1, card: 301 }
    },
    exit: 'bntReward',
  },
  StorylineCabinetWin: {},
  StorylineCabinetItemDescWin: { params: { id: FIND } },
  StorylineCabinetItemRewardWin: { make: () => ({ id: 10001, noPlay: true, playback: () => {} }) },

  // Offers and letters
  MallWin: {},
  FirstChargeWin: {},
  CardGiftWin: {},
  CardGiftWin2: { make: openSeries },
  CardGiftWin3: { make: openSeries },
  GiftBagWin: {
    make: async () => {
      const { GiftBagData } = await import('/src/module/giftBag/GiftBagData.ts')
      const { TimeManager } = await import('/src/core/TimeManager.ts')
      GiftBagData.addGiftBag({ id: 1, time: TimeManager.serverTime + 3600 })
      return { type: 'all' }
    },
  },
  PurchaseLimitsWin: {},
  MonthlyCardWin: {},
  PassWin: {},
  PassBuyWin: {},
  AccumulativeGiftWin: {},
  MailWin: {},
  MailContentWin: {
    make: async () => {
      const { MailData } = await import('/src/module/mail/MailData.ts')
      return { data: MailData.getMailDatas()[0] }
    },
  },

  // Home and company
  HouseDressMain: {
    reach: async () => {
      const { HouseDressCtrl } = await import('/src/module/houseDress/HouseDressCtrl.ts')
      HouseDressCtrl.enterHouse()
    },
  },
  HouseDressAddtionDetailsWin: {},
  HouseDressLayoutWin: { params: { type: 1 }, exit: 'btnCancel' },
  HouseDressPlanWin: {},
  HouseDressRuleDescWin: {},
  HouseDressStoreWin: {},
  HouseDressVisitWin: {},
  ManorMainWin: {
    reach: async () => {
      const { friendManorCtrl } = await import('/src/module/friendManor/friendManorCtrl.ts')
      friendManorCtrl.enterToOtherManor(10000)
    },
    exit: 'exit',
  },
  FriendWin: {},
  FriendSelectItemWin: { make: meetNeighbour },
  RoleInfoWin: { make: meetNeighbour },
  ReportWin: { make: meetNeighbour },
  LendCardWin: { exit: 'lendBackBtn' },
  BorrowCardListWin: {},
  LendCardRecordListWin: {},
  ChatWin: {},
  HeadMenu: { make: meetNeighbour },
  ShareSelectFriendWin: { params: { chat: 6 } },
  FriendChooseWin: { make: () => ({ callback: () => {} }) },
  LoveSettingWin: { make: () => ({}) },
  LoveInviteWin: { make: meetNeighbour },
  LoveInviteTipsWin: {
    make: async () => {
      const { friendData } = await import('/src/module/friend/friendData.ts')
      const { LoveData } = await import('/src/module/love/LoveData.ts')
      LoveData.updateLoverData({ inviteId: friendData.getFriendIDs().find(each => !friendData.isRobot(each)) })
    },
  },
  LoveInviteReceiveWin: { make: meetNeighbour },
  LoveInviteResultWin: { make: meetNeighbour },
  LoveWin: {
    make: async () => {
      const { TimeManager } = await import('/src/core/TimeManager.ts')
      const { friendData } = await import('/src/module/friend/friendData.ts')
      const { LoveData } = await import('/src/module/love/LoveData.ts')
      const loveId = friendData.getFriendIDs().find(each => !friendData.isRobot(each))
      LoveData.updateLoverData({ sex: 1, inviteId: 0, loveId, loveTime: TimeManager.serverTime - 12 * 86400 })
    },
  },
  LoveDivorceWin: { make: () => ({}) },
  LoveDivorceTipsWin: { make: () => ({ type: 1 }) },

  // Settings
  Options: {},
  OptionNotificationWin: {},
  OptionTalentWin: {},
  HeadEdition: {},
  NameEdition: {},
  CaptureWin: { make: () => ({ nickName: '小芳', exit: () => {} }) },
  GMWin: {},
}
