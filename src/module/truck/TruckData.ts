/** The player's trucks, destinations and orders, and how they look from afar. Its parts lie in `model/`. */

import type { Proto } from '../../../proto/generated/Proto.ts'
import { RUINED_TRUCK_YARD } from '../../../rules/building.ts'
import { CardState } from '../../../rules/card.ts'
import { TRUCK_YARD } from '../../../rules/truck.ts'
import { FuncEnum } from '../../../rules/unlocking.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { CardData } from '../card/CardData.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { OrderEstimates } from './model/OrderEstimates.ts'
import {
  MAX_MAP_ITEM,
  MainTruckIcon,
  OrderState,
  TruckMapItemState,
  TruckOrderState,
  TruckState,
  TruckUILocation,
} from './TruckDefine.ts'

class TruckModel extends OrderEstimates {
  /** These two belong to the truck window, which also resets them. */
  uiLocation = TruckUILocation.None
  arrowMapId = 0

  getMainIconState() {
    if (!buildData.isTrunkRepaired() || !mainCtrl.checkFuncMatchCondition(FuncEnum.Truck)) return MainTruckIcon.None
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
    const rows = Object.keys(this.getTruckMapCfg() ?? {}).length
    const number = mapId === undefined ? this.destinations.size : Math.min(mapId, rows)
    return Math.max(0, Math.ceil(number / MAX_MAP_ITEM) - 1)
  }

  /** Cards on orders that have not left are among them: they can still move. */
  getTruckCanAppiontCards() {
    const yard = buildData.getBuildingDescConf(TRUCK_YARD)
    if (!yard) return []
    const sent = this.allOrders().filter(order => order.state !== TruckOrderState.UnTransport)
    const cards = CardData.getCardListByBuild(yard.skill, yard.attr, CardState.onTruck)
    return cards.filter(card => !sent.some(order => order.cardId === card.onlyId))
  }
}

const isTravelling = ({ state }: Proto.Truck.OrderData) => state === TruckOrderState.Transpoting

const isBack = ({ state }: Proto.Truck.OrderData) =>
  state === TruckOrderState.WaittingEvent || state === TruckOrderState.WaittingReward

const canBeLoaded = ({ state, itemNo, itemNum }: Proto.Truck.OrderItem) =>
  state === OrderState.Empty && mainData.getMyItemCount(itemNo) >= itemNum

export const TruckData = new TruckModel()
