/** What the tables say about trucks, destinations and events. */

import { truckPrices, truckRow } from '../../../../rules/truck.ts'
import type { Tables } from '../../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../../core/ConfigManager.ts'
import { mainData } from '../../main/mainData.ts'
import { TruckOrderRewardShow } from '../TruckDefine.ts'

/**
 * Compared with an item's `type`, not with its number.
 */
const TRAINING_BOOK = 5

/**
 * Asks ConfigManager anew at every call and stores nothing, so no answer here can go stale. A
 * table that is not there leads to null or a default and not to an exception.
 */
export class TruckLookups {
  getTruckCfg(lv: number): Tables['Truck'][string] | null {
    return truckRow(ConfigManager.getConfig('Truck') ?? {}, lv) ?? null
  }

  getTruckMapCfg(): Tables['Map'] | null
  getTruckMapCfg(id: number): Tables['Map'][string] | null | undefined
  getTruckMapCfg(id?: number) {
    // Tests for undefined and not for a falsy value, so that id 0 looks up a row and does not
    // return the whole table.
    return id === undefined ? ConfigManager.getConfig('Map') : ConfigManager.getConfigByKey('Map', id)
  }

  getTruckRandomEventCfg(): Tables['RandomEvent'] | null
  getTruckRandomEventCfg(id: number): Tables['RandomEvent'][string] | null | undefined
  getTruckRandomEventCfg(id?: number) {
    return id === undefined ? ConfigManager.getConfig('RandomEvent') : ConfigManager.getConfigByKey('RandomEvent', id)
  }

  /** Position n - 1 holds the price of truck n. */
  getTruckUnlockConsume() {
    const settings = ConfigManager.getConfig('Global')
    // Without the settings there is one price of 0, which makes getTruckCount answer 1.
    return settings ? truckPrices(settings) : [0]
  }

  getTruckCount() {
    return this.getTruckUnlockConsume().length
  }

  /** Item numbers and markers. With `asRandom`, several prizes fold into one marker, and only books stay beside it. */
  getShowReward(mapId: number, withEvent = true, asRandom = false): number[] {
    const prizes = this.getTruckMapCfg(mapId)?.reward_show
    if (!prizes) return []
    const books = prizes.filter(itemNo => mainData.getItemConf(itemNo)?.type === TRAINING_BOOK)
    // For prizes 11, 12 and 13, of which 13 is a book, `asRandom` gives the marker and 13. A
    // single prize is shown as it is. The spread makes a copy, so callers cannot change the
    // table's own list.
    const shown = asRandom && prizes.length !== 1 ? [TruckOrderRewardShow.RandReward, ...books] : [...prizes]
    return withEvent ? [...shown, TruckOrderRewardShow.RandEvent] : shown
  }
}
