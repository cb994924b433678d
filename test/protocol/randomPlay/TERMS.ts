/** The most that a request may bring and, as negative amounts, the least that it costs. Any other brings nothing. */
import { AchievementState } from '../../../rules/achievement.ts'
import { BuildType, priceOf } from '../../../rules/building.ts'
import { TREE_DRAW } from '../../../rules/fruitTree.ts'
import { DIAMOND_ITEM_ID, EXP_ITEM_ID, GOLD_ITEM_ID, ItemPackType, missingGoodsPrice } from '../../../rules/items.ts'
import { LoveDivorceType } from '../../../rules/love.ts'
import { mallAmount } from '../../../rules/mall.ts'
import { dealTerms } from '../../../rules/pedlar.ts'
import { jobCost } from '../../../rules/production.ts'
import { UseType } from '../../../rules/speedUp.ts'
import { TaskState } from '../../../rules/task.ts'
import { OrderState, trainIncome } from '../../../rules/train.ts'
import { orderIncome, TruckEventState, truckRow } from '../../../rules/truck.ts'
import { achievementsOf } from '../../../server/features/achievement.ts'
import { areasOf } from '../../../server/features/area.ts'
import {
  buildingsOf,
  buildingsOfKind,
  findBuilding,
  mainHouseLevel,
  rowOf,
  standingOf,
  workAt,
} from '../../../server/features/building/village.ts'
import { albumOf } from '../../../server/features/card/album.ts'
import { cardBonus, cardInBuilding } from '../../../server/features/card/cards.ts'
import { circleOf } from '../../../server/features/friend/circle.ts'
import { treesOf } from '../../../server/features/fruitTree.ts'
import { helpOf } from '../../../server/features/helpTask.ts'
import { incomeAt } from '../../../server/features/hourlyIncome.ts'
import { houseOf } from '../../../server/features/houseDress.ts'
import { openLetters } from '../../../server/features/mail.ts'
import { boothOf } from '../../../server/features/pedlar/boothOf.ts'
import { findLine } from '../../../server/features/production/lines.ts'
import { workshopOf } from '../../../server/features/production/work.ts'
import { signOf } from '../../../server/features/signIn.ts'
import { cabinetOf } from '../../../server/features/story.ts'
import { talksOf } from '../../../server/features/talks.ts'
import { type Task, tasksOf } from '../../../server/features/task/tasksOf.ts'
import { railwayOf } from '../../../server/features/train/railway.ts'
import { bonusOf, findTruck } from '../../../server/features/truck/crew.ts'
import { findOrder } from '../../../server/features/truck/destinations.ts'
import type { Turn } from '../../../server/game/Handlers.ts'
import type { Items } from '../../../server/game/Inventory.ts'
import { itemsOf } from '../../../server/game/items.ts'
import { setting } from '../../../tables/setting.ts'
import type { Amount } from '../../../tables/table.ts'
import { tables } from '../../../tables/tables.ts'
import type { Name, RequestNamed } from './Move.ts'

/** Counted like items: own cards with those that wait, and buildings on the map and in the store. */
export const CARDS = -1
/**
 * Negative like the others, to share one list of amounts with item ids.
 */
export const BUILDINGS = -2
/** What has grown in the room, and on the fruit trees. */
export const POINTS = -3
/**
 * `GoldTreeDraw` takes it away and brings coins instead.
 */
export const FRUIT = -4

/**
 * Each entry gets the request type that belongs to its name. A name without an entry counts as
 * bringing and costing nothing.
 */
type Terms = { [Named in Name]?: (turn: Turn, request: RequestNamed<Named>) => readonly Amount[] }

const coins = (num: number) => ({ id: GOLD_ITEM_ID, num })
const diamonds = (num: number) => ({ id: DIAMOND_ITEM_ID, num })
const exp = (num: number) => ({ id: EXP_ITEM_ID, num })
/**
 * With a factor of -1 this turns a price into a cost.
 */
const times = (factor: number, list: readonly Amount[]) => list.map(({ id, num }) => ({ id, num: num * factor }))
/**
 * From the form used by the inventory and the protocol to the one used by the tables.
 */
const amounts = (items: Items) => items.map(({ itemNo, itemNum }) => ({ id: itemNo, num: itemNum }))
const lots = (list: [number, number][]) => list.map(([id, num]) => ({ id, num }))

/** What is held of some needs, and the diamonds for the rest. */
const paidUp = ({ count }: Turn, needs: Amount[]) =>
  times(-1, [
    ...needs.map(({ id, num }) => ({ id, num: Math.min(num, count(id)) })),
    diamonds(missingGoodsPrice(tables.Item, needs, count)),
  ])

/**
 * An advertisement makes it free. The diamond price is given as 1, a lower bound, while items
 * count in full as listed.
 */
function speedUpCost({ ad }: Turn, { type, itemList }: { type: number; itemList: Items }) {
  if (ad) return []
  return type === UseType.Diamond ? [diamonds(-1)] : times(-1, amounts(itemList))
}

/**
 * Read before the request runs, while the coins still lie with the friends.
 */
const waitingCoins = (turn: Turn, isMeant: (roleId: number) => boolean) =>
  circleOf(turn, turn.role.id).friends.flatMap(each => (isMeant(each.roleId) ? [coins(each.coins)] : []))

const CARD_ITEM = 8
/** A card lies in no container. */
const withCards = (list: readonly Amount[]) =>
  list.map(({ id, num }) => ({ id: tables.Item[id].type === CARD_ITEM ? CARDS : id, num }))

/**
 * A task that is not finished still shows its reward, as this is only the most it may bring. One
 * already rewarded, or not in the list, brings nothing.
 */
const rewardOf = (list: Task[], taskNo: number) =>
  list.some(task => task.taskNo === taskNo && task.status !== TaskState.rewarded) ? tables.Task[taskNo].reward : []

/** Asked before the request runs; one that throws has promised nothing. */
export const TERMS: Terms = {
  // Selling 3 pieces at a price of 5 gives -3 of the item and 15 coins.
  PackSellItem: (_, { itemId: id, itemNum }) => [{ id, num: -itemNum }, coins(tables.Item[id].price * itemNum)],
  // The count is taken as 0, so the whole amount is priced as missing, whatever the player holds.
  // Even the cheapest purchase costs 1 diamond, unless an advertisement pays.
  PackBuyItem: ({ ad }, { itemNo: id, itemNum: num }) => [
    { id, num },
    diamonds(
      ad
        ? 0
        : -Math.max(
            1,
            missingGoodsPrice(tables.Item, [{ id, num }], () => 0),
          ),
    ),
  ],
  PackBuyItemList: ({ ad }, { item }) => (ad ? amounts(item) : []),
  // The amount per purchase depends on the level of the main house, the price does not.
  MallBuy(turn, { id, num }) {
    const good = tables.Mall[id]
    return [{ id: good.item, num: num * mallAmount(good, mainHouseLevel(turn)) }, diamonds(-num * good.diamond)]
  },
  // `recharge 5` looks up row 5, and all its rewards are added up as the most it may bring.
  // Another command finds no row, throws, and so promises nothing.
  GmCommand(_, { text }) {
    const { reward, first_reward, reward_ex } = tables.Recharge[text.replace('recharge ', '')]
    return [...reward, ...first_reward, ...reward_ex]
  },
  RechargeMcardDraw: (_, { mcardType }) => tables.Recharge[mcardType].reward_ex,
  PassReward: (_, { ids }) => ids.flatMap(id => tables.Pass[id].reward1),
  RankDraw: (_, { id }) => tables.PacesetterReward[id].reward,
  ActivityDraw: (_, { id }) => tables.TotalRecharge[id].reward,
  RechargeWeekDraw: (_, { id }) => tables.Specialgiftbag[id].reward,
  GameVisitDraw: (_, { awardId }) => tables.Interactivegifts[awardId].reward,
  // The count comes from the client and is held between 0 and the limit: with a limit of 10, 25
  // taps pay as 10 and -3 as none. The number of fruit trees picks the coins per tap.
  GoldTreeClick(turn, { count }) {
    const trees = buildingsOf(turn).filter(building => rowOf(building).type === BuildType.FruitTree)
    return [coins(Math.max(0, Math.min(count, setting('fruitTreeMostTaps'))) * tables.GoldTree[trees.length].manual)]
  },
  // All fruit grown up to now is used up. With 100 of it, a plain draw brings 100 coins; a doubled
  // one brings 200 and costs the doubling price in diamonds.
  GoldTreeDraw(turn, { type }) {
    const total = incomeAt(treesOf(turn).income, turn.now)
    const fruit = { id: FRUIT, num: -total }
    return type === TREE_DRAW.doubled
      ? [fruit, coins(2 * total), diamonds(-setting('fruitTreeDoublingPrice'))]
      : [fruit, coins(total)]
  },

  DectBuy(_, { id }) {
    const { price, money_type } = tables.MainHouseDecoration[id]
    return [money_type === 1 ? coins(-price) : diamonds(-price)]
  },
  // Refreshes count only for the day they were made. After two today the price at index 2 applies;
  // on a new day it is index 0 again.
  DectRefresh(turn) {
    const { day, refreshes } = houseOf(turn).shop
    return [diamonds(-setting('roomRefreshPrices')[day === turn.today.number ? refreshes : 0])]
  },
  // Paid with the points of the room, not with coins or diamonds.
  DectShopBuy(_, { id }) {
    const { item, num, price } = tables.DecorationShop[id]
    return [
      { id: item, num },
      { id: POINTS, num: -price },
    ]
  },

  // Priced by what stands before the new building is added.
  BuildCreate: (turn, { buildNo }) => [
    { id: BUILDINGS, num: 1 },
    ...times(-1, priceOf(tables, tables.Building[buildNo], standingOf(turn))),
  ],
  // The row is that of the level before the upgrade.
  BuildLvlUp: (turn, { buildId }) => times(-1, priceOf(tables, rowOf(findBuilding(turn, buildId)!), standingOf(turn))),
  // Work that is not over yet brings no experience.
  BuildFinish: (turn, { buildId }) =>
    workAt(turn, buildId)!.endTime <= turn.now ? [exp(rowOf(findBuilding(turn, buildId)!).exp)] : [],
  // The number of areas already open is the index of the next one's price, so this must be read
  // before the handler adds it.
  UnlockArea: turn => [coins(-tables.AreaCost[areasOf(turn).length].cost)],
  BuildAccelerate: speedUpCost,
  UnlockAreaAccelerate: speedUpCost,
  BuildAccelerateProduct: speedUpCost,
  TruckAccelerate: speedUpCost,
  TrainAccelerate: speedUpCost,

  // The bonus effects of the workshop enter into the cost. An advertisement drops only the
  // diamonds for missing goods; goods in stock are still used.
  AddProductToQueue(turn, request) {
    const cost = jobCost(tables.Product[request.productNo], workshopOf(turn, request, turn.now).bonus.effects)
    return paidUp(turn, cost).filter(({ id }) => !turn.ad || id !== DIAMOND_ITEM_ID)
  },
  // Slots count from 1. The full cost is the most that can come back.
  CancelProductQueue: (turn, { buildId, slot }) =>
    tables.Product[findLine(turn, buildId)!.queue[slot - 1].productNo].cost,
  // Here the slot is a field of the lot, not its position in the box as it is in the queue.
  BuildCollectProduct(turn, { buildId, slot }) {
    const { goods, productNo } = findLine(turn, buildId)!.box.find(lot => lot.slot === slot)!
    return [...amounts(goods), exp(tables.Product[productNo].exp)]
  },

  // An advertisement brings one card whatever number was asked for; otherwise each card costs one
  // item of that raffle.
  CardRaffle: ({ ad }, { raffleType, num }) =>
    ad
      ? [{ id: CARDS, num: 1 }]
      : [
          { id: CARDS, num },
          { id: tables.CardRolls[raffleType].item, num: -num },
        ],
  CardUpgrade: (_, { itemList }) => times(-1, amounts(itemList)),
  // Every card named in the request is used up.
  CardUpgradeStar: (_, { id }) => [{ id: CARDS, num: -id.length }],
  CardDrawCollection: (turn, { id }) =>
    albumOf(turn).claimed.includes(id) ? [] : tables.CardPartnerUpgrade[id].reward,

  // Cost and experience both come from the row of the level before the upgrade.
  TruckUpgrade(turn, { id }) {
    const row = truckRow(tables.Truck, findTruck(turn, id)!.lv)
    return [coins(-row.cost), exp(row.exp)]
  },
  // The index counts from 1. If 5 are needed and 3 held, the cost is those 3 and the diamonds for
  // the other 2.
  TruckPutIn: (turn, request) => paidUp(turn, lots([findOrder(turn, request).order.goods[request.index - 1]])),
  // `loaded` holds positions counted from 0 and may be missing when nothing is loaded. Only goods
  // kept in the storehouse can come back.
  TruckGiveUp(turn, request) {
    const { goods, loaded = [] } = findOrder(turn, request).order
    return lots(loaded.map(slot => goods[slot])).filter(
      ({ id }) => tables.Item[id].pack_type === ItemPackType.Storehouse,
    )
  },
  // Every possible find is counted at the second number of its range, which is more than one event
  // need bring. An event that isn't open brings nothing.
  TruckSubmit(turn, request) {
    const { cid, state } = findOrder(turn, request).order.trip!.events[request.index - 1]
    const { random_reward, random_reward_num } = tables.Map[request.mapId]
    const finds = random_reward.map(({ id }) => ({ id, num: random_reward_num[1] }))
    return state === TruckEventState.Open ? [...tables.RandomEvent[cid].reward, ...finds] : []
  },
  // Nothing before the trip is over. Afterwards the truck, the place and the card bonus all enter
  // into the income.
  TruckGetPrize(turn, request) {
    const { order } = findOrder(turn, request)
    if (order.trip!.endsAt > turn.now) return []
    const truck = truckRow(tables.Truck, findTruck(turn, order.truckId)!.lv)
    const goods = itemsOf(lots(order.goods))
    const income = orderIncome(tables.Item, {
      goods,
      place: tables.Map[request.mapId],
      truck,
      card: bonusOf(turn, order),
    })
    const [id, num] = order.prize
    // The percentage is in ten-thousandths and the result is rounded up: 3 pieces at 500 make
    // 3.15, so up to 4.
    return [coins(income.gold), exp(income.exp), { id, num: Math.ceil(num * (1 + truck.income_percentage / 10000)) }]
  },

  // Both the train and its slot count from 1.
  TrainPutIn: (turn, { id, index }) => paidUp(turn, amounts([railwayOf(turn).trains[id - 1].orderList[index - 1]])),
  // Only slots already loaded can give their goods back.
  TrainRefresh: (turn, { id }) =>
    amounts(railwayOf(turn).trains[id - 1].orderList.filter(slot => slot.state === OrderState.Loader)),
  // A finish time of 0 brings nothing, nor does one still to come. Doubling applies to coins,
  // experience and prizes alike, and costs at least 1 diamond.
  TrainGetPrize(turn, { id, isDouble }) {
    const train = railwayOf(turn).trains[id - 1]
    if (train.finishTime === 0 || train.finishTime > turn.now) return []
    const income = trainIncome(tables, train)
    const prize = [coins(income.coin), exp(income.exp), ...amounts(train.prizeList)]
    return isDouble === 1 ? [...times(2, prize), diamonds(-1)] : prize
  },

  // Without a booth the building id falls back to 0. The bonus is paid on top of the price for the
  // goods handed over.
  PedlarDeal(turn, { id }) {
    const pedlar = boothOf(turn).pedlarList.find(each => each.id === id)!
    const kind = setting('pedlarBoothKind')
    const card = cardInBuilding(turn, buildingsOfKind(turn, kind)[0]?.buildId ?? 0)
    const help = { card: cardBonus(turn, card, { kind }), villageRows: buildingsOf(turn).map(rowOf) }
    const { price, bonus } = dealTerms(tables.Global, pedlar, help)
    return [...times(-1, amounts(pedlar.itemList)), coins(price + bonus), exp(pedlar.exp)]
  },

  LoveDivorce: (_, { type }) => [diamonds(type === LoveDivorceType.miss ? 0 : -setting('divorcePrice')[1])],

  GetCoinFriend: (turn, { roleId }) => waitingCoins(turn, id => id === roleId),
  GiveCoinAllFriend: turn => waitingCoins(turn, () => true),
  GiveItemFriend: (_, { itemList }) => times(-1, amounts(itemList)),

  TaskMainReward: (turn, { taskNo }) => rewardOf(tasksOf(turn).mainTaskList, taskNo),
  // An advertisement doubles the reward.
  TaskDailyReward: (turn, { taskNo }) => times(turn.ad ? 2 : 1, rewardOf(tasksOf(turn).dailyTaskList, taskNo)),
  TaskPartReward: turn => tables.TaskPart[tasksOf(turn).taskPart].reward,
  // Stricter than for tasks: only a goal that is finished and not yet rewarded counts.
  AchievementReward: (turn, { recordNo }) =>
    achievementsOf(turn).goals.some(each => each.recordNo === recordNo && each.status === AchievementState.finished)
      ? tables.Record[recordNo].reward
      : [],
  // The row after the latest sign-in: with `sign` at 2 it is row 3. Read before the handler moves
  // it on.
  SignDay: turn => withCards(tables.SevenGift[signOf(turn).sign + 1].gift),
  SignDrawAd: (turn, { id }) => (signOf(turn).adsId.includes(id) ? [] : tables.SevenGift[id].added),
  // An unknown code brings nothing.
  GameUserCode: ({ giftCodes }, { code }) => giftCodes.find(each => each.code === code)?.reward ?? [],
  // Letters named in the list but no longer open add nothing.
  MailDraw: (turn, { list }) =>
    amounts(openLetters(turn).flatMap(each => (list.includes(each.mid) ? each.itemList : []))),
  TimeLimitTaskDraw: turn => tables.Dropgroup[helpOf(turn).task!.taskAward].reward,

  // The talk must still be waiting, so its items are read before the handler runs.
  StorylineCommit: (turn, { id }) =>
    times(
      turn.ad ? setting('talkAdMultiplier') : 1,
      amounts(talksOf(turn).waiting.find(talk => talk.id === id)!.itemList),
    ),
  StorylineCabinetCollectDraw: (turn, { id }) =>
    cabinetOf(turn).milestones.includes(id) ? [] : tables.CollectReward[id].reward,
  // Only a piece that was found and whose reward is still to be drawn counts.
  StorylineCabinetItemDraw: (turn, { id }) =>
    cabinetOf(turn).found.some(each => each.id === id && !each.awardState) ? tables.ShowcaseItem[id].reward : [],
}
