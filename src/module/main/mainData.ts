/** The player's own state on the client, as the server last told it, and the way into the shared tables. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ProtoIdMap } from '../../../proto/generated/ProtoDefine.ts'
import { missingGoodsPrice, type Need } from '../../../rules/items.ts'
import { speedUpPrice } from '../../../rules/speedUp.ts'
import { unmetLimit } from '../../../rules/unlocking.ts'
import type { RowOf, Tables } from '../../../tables/generated/Tables.ts'
import { ConfigManager, setting } from '../../core/ConfigManager.ts'
import type { WinType } from '../../core/Define.ts'
import { LocalData } from '../../core/LocalData.ts'
import { Log } from '../../core/Log.ts'
import { refusalKey } from '../../core/NetManger.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { autoOpened, type Opening, UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BagData } from '../bag/BagData.ts'
import { MainBuildingData } from '../mainBuilding/MainBuildingData.ts'
import { StorehouseData } from '../storehouse/StorehouseData.ts'
import {
  type AdType,
  DIAMOND_ITEM_ID,
  type FuncEnum,
  GOLD_ITEM_ID,
  HEAD_ICON_PATH,
  ITEM_ICON_PATH,
  ItemPackType,
  MAXGUIDESTEP,
  QQ_EXCHANGE_GLOBAL_CODE,
  SMALL_ITEM_ICON_PATH,
  WinAutoIndex,
} from './mainDefine.ts'
import { completePlayerInfo, playerInfo } from './playerInfo.ts'

type Found<Name extends keyof Tables> = RowOf<Name> | null | undefined

interface AutoOpenEntry {
  win: WinType
  params: unknown
  sort: WinAutoIndex
}

/** Among an item's effects. */
const SPEED_UP_EFFECT = 1

class PlayerModel {
  readonly playerInfo = playerInfo
  likeValue = 0
  /** Whether the question before spending the premium currency is still asked in this login. */
  tips = true
  /** A guide holds the automatic windows back with it. */
  enableAutoOpenWin = true
  /** The task in the main screen's task bar, −1 for none. Outlives a logout. */
  showingTaskID?: number
  /** Set by `mainCtrl`: whether each activity of the main screen runs. They ask for the player themselves. */
  activities: Partial<Record<FuncEnum, () => boolean>> = {}
  private autoOpenWins: AutoOpenEntry[] = []

  init() {
    this.setPlayerInfo({})
    this.likeValue = 0
    this.tips = true
    this.enableAutoOpenWin = true
    this.autoOpenWins = []
  }

  /** Always true. Whether the tutorial is over is `GuideData.guideFinish`. */
  get guideFinish() {
    return true
  }

  get guideStep() {
    return MAXGUIDESTEP + 1
  }

  setPlayerInfo(record: Partial<Proto.Game.WrapperRoleData>) {
    Object.assign(this.playerInfo, completePlayerInfo(record))
  }

  getPlayerHead() {
    return this.getHeadIcon(this.playerInfo.icon.value)
  }

  /** Free workers. */
  getCanUseHuman() {
    return this.playerInfo.humanLimit.value - this.playerInfo.curHuman.value
  }

  getCurGold() {
    return BagData.getItemCountByItemNo(GOLD_ITEM_ID)
  }

  getCurDiamond() {
    return BagData.getItemCountByItemNo(DIAMOND_ITEM_ID)
  }

  getMyItemCount(itemNo: number) {
    const item = this.getItemConf(itemNo)
    if (!item) Log.e(`can't find item , item no is ${itemNo}`)
    if (item?.pack_type === ItemPackType.Bag) return BagData.getItemCountByItemNo(itemNo)
    if (item?.pack_type === ItemPackType.Storehouse) return StorehouseData.getItemCountByItemNo(itemNo)
    return 0
  }

  /** Takes the full amounts, and counts what the storehouse holds against them. */
  calNeedDiamon(needs: readonly Need[]) {
    const held = (itemNo: number) => StorehouseData.getItemCountByItemNo(itemNo)
    return missingGoodsPrice(ConfigManager.getConfig('Item') ?? {}, needs, held)
  }

  canUseDiamondBuy() {
    return buildData.getBuildMainHouseLv() >= setting('missingGoodsLevel')
  }

  isFuncUnlock(id: FuncEnum) {
    return !this.checkFuncLimit(id)
  }

  /** What still locks a function: the player's level or the main house's. `mainCtrl` can tell the player. */
  checkFuncLimit(id: FuncEnum) {
    return unmetLimit(this.getFuncConf(id), this.playerInfo.level.value, buildData.getBuildMainHouseLv())
  }

  /** Whether an activity of the main screen runs now. */
  checkLtActIsOpen(id: FuncEnum) {
    return this.activities[id]?.() ?? false
  }

  getLtActShowList(ids: readonly FuncEnum[]) {
    return ids.filter(id => this.checkLtActIsOpen(id))
  }

  /** The beginner's bonus that the main house still grants. */
  getCurRookieBuff() {
    const buff = MainBuildingData.getCurLvMainHouseCfg()?.buff
    return buff ? this.getBuffCfg(buff) : undefined
  }

  /** Whether the community group's gift is still to be had. */
  checkQQOpen() {
    const code = this.getQQExchangeCode()
    return !code || !LocalData.user.exchangedCode.includes(code)
  }

  /**
   * The main screen opens the next one whenever no dialogue shows. Equal priorities keep their order of arrival; nothing
   * is merged.
   */
  addAutoOpenWin<Type extends WinType>(
    win: Type,
    ...[params, sort = WinAutoIndex.Other]: Opening<Type, [sort?: WinAutoIndex]>
  ) {
    this.autoOpenWins.push({ win, params: autoOpened(params), sort })
    this.autoOpenWins.sort((a, b) => a.sort - b.sort)
    UIManager.checkWinStackEmpty()
  }

  /** Without a window: whether any waits. */
  hasAutoOpenWin(win?: WinType) {
    return this.autoOpenWins.some(entry => entry.win === (win ?? entry.win))
  }

  getAutoOpenWin() {
    return this.enableAutoOpenWin ? this.autoOpenWins.shift() : undefined
  }

  /** For windows that open by themselves once a day: asking uses the day up. */
  isFirstTimeToday(record: 'day' | 'rankDay' | 'signDay') {
    const { number } = TimeManager.today
    if (LocalData.user[record] === number) return false
    LocalData.user[record] = number
    LocalData.saveUser()
    return true
  }

  // From here on only tables are read. A missing row gives nothing; rows must not be changed.

  getItemConf(itemNo: number) {
    return ConfigManager.getConfigByKey('Item', itemNo)
  }

  getItemIcon(itemNo: number) {
    return pathOf(ITEM_ICON_PATH, this.getItemConf(itemNo)?.icon)
  }

  /** As it stands beside a price or flies to its counter. Empty for an unknown item. */
  getItemSmallIcon(itemNo: number) {
    return pathOf(SMALL_ITEM_ICON_PATH, this.getItemConf(itemNo)?.small_icon) ?? ''
  }

  /** In seconds; 0 for an item that speeds nothing up. */
  getItemSpeedUpTime(itemNo: number) {
    return this.getItemConf(itemNo)?.effect.findLast(({ type }) => type === SPEED_UP_EFFECT)?.param1 ?? 0
  }

  getGlobalConf(id: number) {
    return ConfigManager.getConfigByKey('Global', id)
  }

  getFuncConf(id?: null): RowOf<'FuncUnlock'>[]
  getFuncConf(id: number): Found<'FuncUnlock'>
  getFuncConf(id?: number | null) {
    if (id === undefined || id === null) return Object.values(ConfigManager.getConfig('FuncUnlock') ?? {})
    return ConfigManager.getConfigByKey('FuncUnlock', id)
  }

  getLvConf(level: number) {
    return ConfigManager.getConfigByKey('Level', level)
  }

  getAllLvConf() {
    return ConfigManager.getConfig('Level')
  }

  getHeadConf(): Tables['HeadIcon'] | null
  getHeadConf(id: number): Found<'HeadIcon'>
  getHeadConf(id?: number) {
    return id === undefined || id === null
      ? ConfigManager.getConfig('HeadIcon')
      : ConfigManager.getConfigByKey('HeadIcon', id)
  }

  getHeadIcon(id: number) {
    return pathOf(HEAD_ICON_PATH, this.getHeadConf(id)?.Unlock_icon)
  }

  getAdsCfg(type?: 0): Tables['Ads'] | null
  getAdsCfg(type: AdType): Found<'Ads'>
  getAdsCfg(type?: AdType | 0) {
    return type ? ConfigManager.getConfigByKey('Ads', type) : ConfigManager.getConfig('Ads')
  }

  getDoubleCfg(id: number) {
    return ConfigManager.getConfigByKey('DoubleCost', id)
  }

  getBuffCfg(id: number) {
    return ConfigManager.getConfigByKey('Buff', id)
  }

  getStringCfg(id: number) {
    return ConfigManager.getConfigByKey('String', id)?.text.replaceAll('\\n', '\n') ?? ''
  }

  getRedeemCodeCfg(id: number) {
    return ConfigManager.getConfigByKey('RedeemCode', id)
  }

  /** The gift code of the community group. */
  getQQExchangeCode() {
    const id = this.getGlobalConf(QQ_EXCHANGE_GLOBAL_CODE)?.param2[0]
    return id === undefined ? undefined : this.getRedeemCodeCfg(id)?.code
  }

  getErrorCfg(key: number) {
    return ConfigManager.getConfigByKey('ErrorCode', key)
  }

  /** Takes a reply's own code with its request's id, or else the whole key, as `ServerError` carries it. */
  getErrorMsg(code: number, requestId?: keyof typeof ProtoIdMap) {
    const key = requestId ? refusalKey(ProtoIdMap[requestId], code) : code
    return this.getErrorCfg(key)?.text ?? `errorCode: ${key}`
  }

  /** The diamonds that finish a job with so many seconds left. */
  getConsumeDiamond(seconds: number) {
    return speedUpPrice(ConfigManager.getConfig('Accelerate') ?? {}, seconds)
  }
}

const pathOf = (folder: string, name?: string) => (name === undefined ? undefined : folder + name)

export const mainData = new PlayerModel()
