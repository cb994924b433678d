/** The player's trucks, destinations and orders, and what the windows, the yard and the main screen ask of them. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { RUINED_TRUCK_YARD } from '../../../rules/building.ts'
import { CardState } from '../../../rules/card.ts'
import {
  cardBonus,
  orderIncome,
  TRUCK_YARD,
  TruckEventState,
  TruckEventType,
  tripSeconds,
} from '../../../rules/truck.ts'
import { FuncEnum } from '../../../rules/unlocking.ts'
import { CommonText } from '../../core/CommonText.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { CardData } from '../card/CardData.ts'
import { cardTables } from '../card/cardTables.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import {
  MAX_MAP_ITEM,
  MainTruckIcon,
  OrderState,
  TruckMapItemState,
  TruckOrderState,
  TruckState,
  TruckUILocation,
} from './TruckDefine.ts'
import { getTruckCfg, getTruckMapCfg, getTruckRandomEventCfg } from './truckTables.ts'

type Order = Proto.Truck.OrderData

class TruckModel {
  /** These two belong to the truck window, which also resets them. */
  uiLocation = TruckUILocation.None
  arrowMapId = 0
  private readonly trucks = new Map<number, Proto.Truck.TruckData>()
  private readonly destinations = new Map<number, Proto.Truck.MapData>()
  private readonly nextOrderTimes = new Map<number, number>()

  init() {
    this.trucks.clear()
    this.destinations.clear()
    this.nextOrderTimes.clear()
  }

  initAllTruckData({ truckList, mapList }: Pick<Proto.Truck.G2C_TruckData, 'truckList' | 'mapList'>) {
    this.init()
    for (const truck of truckList) this.updateTruckData(truck)
    for (const map of mapList) this.updateMapData(map)
    RedPointManager.update(RedPointType.Truck, false)
  }

  // Trucks

  updateTruckData(truck: Proto.Truck.TruckData) {
    this.trucks.set(truck.id, truck)
  }

  getTruckData(id: number) {
    return this.trucks.get(id)
  }

  resetTruckStatus(truckId: number) {
    const truck = this.getTruckData(truckId)
    if (truck) Object.assign(truck, { state: TruckState.Free, mapId: 0, orderId: 0 })
  }

  updateTruckUpgradeData(truckId: number, lv: number, exp: number) {
    const truck = this.getTruckData(truckId)
    if (!truck) return Log.e(`不存在该ID列车或为解锁, id: ${truckId}`)
    const taps = lv === truck.lv ? exp - truck.exp : 1
    const gained = taps * (getTruckCfg(truck.lv)?.exp ?? 0)
    if (lv !== truck.lv) EventManager.sendEvent(EventType.ShowTruckLevelTipsWin, lv)
    toast(CommonText.truck.upgradeSucc.format(gained))
    Object.assign(truck, { lv, exp })
  }

  // Destinations

  updateMapData(map: Proto.Truck.MapData) {
    this.destinations.set(map.id, map)
    this.setSmallestCd(map.id, map.cd)
  }

  getMapData(id: number) {
    return this.destinations.get(id)
  }

  getMapDataKeys() {
    return [...this.destinations.keys()]
  }

  setSmallestCd(mapId: number, time: number) {
    this.nextOrderTimes.set(mapId, time)
  }

  /** When the destination's next order comes after one was given up, or 0. */
  getSmallestCd(mapId: number) {
    return this.nextOrderTimes.get(mapId) ?? 0
  }

  getMapShowState(mapId: number) {
    const orders = this.ordersAt(mapId)
    if (orders.some(isBack)) return TruckMapItemState.Reward
    if (orders.some(isTravelling)) return TruckMapItemState.Transporting
    const isBegun = orders.some(order => order.itemList.some(slot => slot.state === OrderState.Loader))
    return isBegun ? TruckMapItemState.Loader : TruckMapItemState.Free
  }

  /** Of the truck that comes back first; -1 when none is on its way. */
  getMapRemainingTime(mapId: number) {
    const now = TimeManager.serverTime
    const underWay = this.ordersAt(mapId).filter(order => isTravelling(order) && order.finishTime > now)
    const [first] = underWay.sort((a, b) => a.finishTime - b.finishTime)
    return first
      ? { totalTime: first.time, remainingTime: first.finishTime - now }
      : { totalTime: 0, remainingTime: -1 }
  }

  /** The good that marks a destination, or 0. */
  getShowItem(mapId: number) {
    const priority = (itemNo: number) => mainData.getItemConf(itemNo)?.priority ?? 0
    const goods = this.ordersAt(mapId).flatMap(order => order.itemList.map(slot => slot.itemNo))
    return goods.reduce((best, itemNo) => (priority(itemNo) >= priority(best) ? itemNo : best), goods[0] ?? 0)
  }

  getFirstShowOrder(mapId: number) {
    return this.ordersAt(mapId).find(isBack)?.id ?? 0
  }

  /** The page of a destination, from 0; without one, that of the last that is open. */
  getMapScollItem(mapId?: number) {
    const rows = Object.keys(getTruckMapCfg() ?? {}).length
    const number = mapId === undefined ? this.destinations.size : Math.min(mapId, rows)
    return Math.max(0, Math.ceil(number / MAX_MAP_ITEM) - 1)
  }

  // What replies and pushes do to an order, and with it to its truck and its card

  updateOrderData(order: Order) {
    const orders = this.getMapData(order.mapId)?.orderList
    if (!orders) return
    const index = orders.findIndex(each => each.id === order.id)
    if (index < 0) return void orders.push(order)
    const truck = this.getTruckData(orders[index].truckId)
    if (truck) truck.state = TruckState.Free
    orders[index] = order
  }

  updateOrderAssignTruck(mapId: number, orderId: number, truckId: number) {
    const order = this.getOrderData(mapId, orderId)
    if (!order || !truckId) return
    for (const earlier of this.firstInEachDestination(each => each.truckId === truckId)) this.takeTruckOff(earlier)
    this.takeTruckOff(order)
    order.truckId = truckId
    const truck = this.getTruckData(truckId)
    if (truck) Object.assign(truck, { mapId, orderId })
  }

  cancelOrderAssignTruck(mapId: number, orderId: number) {
    const order = this.getOrderData(mapId, orderId)
    if (order) this.takeTruckOff(order)
  }

  /** 0 takes the card off. The caller marks a new card as being on a truck. */
  updateOrderCard(mapId: number, orderId: number, cardId: number) {
    const order = this.orderToUpdate(mapId, orderId)
    if (!order) return
    if (cardId) for (const earlier of this.firstInEachDestination(each => each.cardId === cardId)) earlier.cardId = 0
    freeCard(order)
    order.cardId = cardId
  }

  /** `slot` counts from 0. */
  updateOrderState(mapId: number, orderId: number, slot: number) {
    const item = this.orderToUpdate(mapId, orderId)?.itemList[slot]
    if (item) item.state = OrderState.Loader
  }

  updateOrderTime(mapId: number, orderId: number, finishTime: number) {
    const order = this.orderToUpdate(mapId, orderId)
    if (!order) return
    order.finishTime = finishTime
    if (finishTime <= TimeManager.serverTime) return
    order.state = TruckOrderState.Transpoting
    const truck = this.getTruckData(order.truckId)
    if (truck) Object.assign(truck, { state: TruckState.Transpoting, orderId })
  }

  updateOrderEndState(mapId: number, orderId: number, state: TruckOrderState) {
    const order = this.orderToUpdate(mapId, orderId)
    if (!order) return
    order.state = state
    if (state !== TruckOrderState.Transpoting) order.finishTime = 0
  }

  updateOrderEvent({ mapId, orderId, state, eventList }: Proto.Truck.G2C_TruckOrderEvent) {
    this.updateOrderEndState(mapId, orderId, state)
    const order = this.getOrderData(mapId, orderId)
    if (order) order.eventList = eventList
  }

  /** `index` counts from 1. */
  updateOrderEventState(mapId: number, orderId: number, index: number) {
    const event = this.orderToUpdate(mapId, orderId)?.eventList[index - 1]
    if (event) event.state = TruckEventState.Done
  }

  delOrderData(mapId: number, orderId: number) {
    const order = this.orderToUpdate(mapId, orderId)
    if (!order) return
    const orders = this.ordersAt(mapId)
    orders.splice(orders.indexOf(order), 1)
    freeCard(order)
    this.resetTruckStatus(order.truckId)
  }

  // One order: its time, its load, its events and what it will pay

  getOrderData(mapId: number, orderId: number) {
    return this.ordersAt(mapId).find(order => order.id === orderId) ?? null
  }

  getOrderTime(mapId: number, orderId: number) {
    return this.getOrderData(mapId, orderId)?.finishTime ?? 0
  }

  getOrderRemindTime(mapId: number, orderId: number) {
    const order = this.getOrderData(mapId, orderId)
    if (!order) return { totalTime: 0, remainingTime: 0 }
    return { totalTime: order.time, remainingTime: Math.max(0, order.finishTime - TimeManager.serverTime) }
  }

  /** Whether everything is aboard. */
  getOrderLoader(mapId: number, orderId: number) {
    return this.getOrderData(mapId, orderId)?.itemList.every(slot => slot.state !== OrderState.Empty) ?? false
  }

  getFirstUncompleteEvent(mapId: number, orderId: number) {
    return this.getOrderData(mapId, orderId)?.eventList.find(event => event.state === TruckEventState.Open) ?? null
  }

  /** Only a riddle can be answered wrongly. */
  getEventAnswerRight(mapId: number, orderId: number, index: number, answer: number) {
    const event = this.getOrderData(mapId, orderId)?.eventList[index - 1]
    const row = event && getTruckRandomEventCfg(event.cid)
    return !answer || row?.type !== TruckEventType.Riddle || !row.right || row.right === answer
  }

  getOrderIncome(mapId: number, orderId: number) {
    const order = this.getOrderData(mapId, orderId)
    const place = order && getTruckMapCfg(mapId)
    const items = ConfigManager.getConfig('Item')
    if (!order || !place || !items) return { gold: 0, exp: 0 }
    return orderIncome(items, { goods: order.itemList, place, ...this.crewOf(order) })
  }

  /** How long the journey takes with the truck and the card that it has now. */
  getTripSeconds(mapId: number, orderId: number) {
    const order = this.getOrderData(mapId, orderId)
    const { truck, card } = order ? this.crewOf(order) : {}
    const row = truck ?? getTruckCfg(0)
    return order && row ? tripSeconds(order.time, row, card) : 0
  }

  private crewOf({ truckId, cardId }: Order) {
    const truck = this.getTruckData(truckId)
    const card = cardId ? CardData.getCardData(cardId) : undefined
    return {
      truck: truck && getTruckCfg(truck.lv),
      card: card ? cardBonus(cardTables(), card, CardData.getFinalAttrByCard(card)) : undefined,
    }
  }

  // The whole fleet

  getMainIconState() {
    if (!buildData.isTrunkRepaired() || !mainData.isFuncUnlock(FuncEnum.Truck)) return MainTruckIcon.None
    const orders = this.allOrders()
    if (orders.some(isBack)) return MainTruckIcon.Reward
    if ([...this.trucks.values()].some(truck => truck.state === TruckState.Free)) return MainTruckIcon.Free
    return orders.some(order => order.itemList.some(canBeLoaded)) ? MainTruckIcon.Loader : MainTruckIcon.None
  }

  /** Whether the yard glows. */
  isShowOutFlow() {
    return this.getMainIconState() !== MainTruckIcon.None
  }

  getFinishOrderTruckIDs() {
    return this.allOrders()
      .filter(isBack)
      .map(order => order.truckId)
  }

  getRepaireBuildId() {
    return buildData.getBuildDataByCfgBuilding(RUINED_TRUCK_YARD)?.buildId ?? 0
  }

  /** Cards on orders that have not left are among them: they can still move. */
  getTruckCanAppiontCards() {
    const yard = buildData.getBuildingDescConf(TRUCK_YARD)
    if (!yard) return []
    const sent = this.allOrders().filter(order => order.state !== TruckOrderState.UnTransport)
    const cards = CardData.getCardListByBuild(yard.skill, yard.attr, CardState.onTruck)
    return cards.filter(card => !sent.some(order => order.cardId === card.onlyId))
  }

  /** Cards that can lend a hand on the road: no copy of them is at work or on its way. */
  getIdleCards() {
    const yard = buildData.getBuildingDescConf(TRUCK_YARD)
    return yard ? CardData.getCardListByBuild(yard.skill, yard.attr) : []
  }

  private ordersAt(mapId: number) {
    return this.getMapData(mapId)?.orderList ?? []
  }

  private allOrders() {
    return [...this.destinations.values()].flatMap(map => map.orderList)
  }

  private firstInEachDestination(matches: (order: Order) => boolean) {
    return [...this.destinations.values()].flatMap(map => map.orderList.find(matches) ?? [])
  }

  private orderToUpdate(mapId: number, orderId: number) {
    // A truck that came back while the player was away is pushed before the first list.
    if (this.destinations.size > 0 && !this.getMapData(mapId)) Log.e(`不存在该地图, id: ${mapId}`)
    return this.getOrderData(mapId, orderId)
  }

  private takeTruckOff(order: Order) {
    this.resetTruckStatus(order.truckId)
    order.truckId = 0
  }
}

const isTravelling = ({ state }: Order) => state === TruckOrderState.Transpoting

export const isBack = ({ state }: Pick<Order, 'state'>) =>
  state === TruckOrderState.WaittingEvent || state === TruckOrderState.WaittingReward

const canBeLoaded = ({ state, itemNo, itemNum }: Proto.Truck.OrderItem) =>
  state === OrderState.Empty && mainData.getMyItemCount(itemNo) >= itemNum

function freeCard({ cardId }: Order) {
  const card = cardId ? CardData.getCardData(cardId) : undefined
  if (card) card.state = CardState.Free
}

export const TruckData = new TruckModel()
