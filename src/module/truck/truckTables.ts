/** What the tables say about trucks, destinations and road events. */
import { truckPrices, truckRow } from '../../../rules/truck.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'
import { mainData } from '../main/mainData.ts'
import { TruckOrderRewardShow } from './TruckDefine.ts'

const TRAINING_BOOK = 5

export const getTruckMapCfg = rowOrTable('Map')
export const getTruckRandomEventCfg = rowOrTable('RandomEvent')
export const getTruckCfg = (lv: number) => truckRow(ConfigManager.getConfig('Truck') ?? {}, lv) ?? null

/** Position n - 1 holds the price of truck n. */
export function getTruckUnlockConsume() {
  const settings = ConfigManager.getConfig('Global')
  return settings ? truckPrices(settings) : [0]
}

export const getTruckCount = () => getTruckUnlockConsume().length

/** Item numbers and markers. With `asRandom`, several prizes fold into one marker, and only books stay beside it. */
export function getShowReward(mapId: number, withEvent = true, asRandom = false): number[] {
  const prizes = getTruckMapCfg(mapId)?.reward_show
  if (!prizes) return []
  const books = prizes.filter(itemNo => mainData.getItemConf(itemNo)?.type === TRAINING_BOOK)
  const shown = asRandom && prizes.length !== 1 ? [TruckOrderRewardShow.RandReward, ...books] : [...prizes]
  return withEvent ? [...shown, TruckOrderRewardShow.RandEvent] : shown
}
