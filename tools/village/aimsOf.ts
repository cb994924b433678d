/** The truck orders that a player works for, best first: three for each truck. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { COINS } from '../../tables/ids.ts'
import { tables } from '../../tables/tables.ts'
import type { Sight } from './Sight.ts'

export function aimsOf({ trucks, count }: Sight) {
  /** Coins a second, much more for materials that run out; what is begun comes first. */
  function worth({ itemList, prizeList, time }: Proto.Truck.OrderData) {
    const coins = itemList.reduce((sum, { itemNo, itemNum }) => sum + tables.Item[itemNo].price * itemNum, 0)
    const materials = prizeList.filter(({ itemNo }) => itemNo !== COINS && tables.Item[itemNo].diamond.length > 0)
    const left = Math.min(...materials.map(({ itemNo }) => count(itemNo)))
    const isBegun = itemList.some(slot => slot.state === 1)
    return ((isBegun ? 1e9 : 1) * coins * (1 + (left < 10 ? 100 : 1) / (1 + left))) / time
  }
  return trucks.mapList
    .flatMap(place => place.orderList.filter(order => order.state === 0))
    .sort((a, b) => worth(b) - worth(a))
    .slice(0, 3 * trucks.truckList.length)
}
