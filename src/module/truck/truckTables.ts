/** What the tables say about trucks, destinations and road events. */
import { TRUCK_YARD, truckPrices, truckRow } from '../../../rules/truck.ts'
import type { TruckRow } from '../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'
import { buildData } from '../../map/build/buildData.ts'
import type { Card } from '../card/cardDefine.ts'
import { getCardSkills } from '../card/cardTables.ts'
import { mainData } from '../main/mainData.ts'
import { TruckOrderRewardShow } from './TruckDefine.ts'

const TRAINING_BOOK = 5

export const getTruckMapCfg = rowOrTable('Map')
export const getTruckRandomEventCfg = rowOrTable('RandomEvent')
export const getTruckCfg = (lv: number) => truckRow(ConfigManager.getConfig('Truck') ?? {}, lv) ?? null

/** Position n - 1 holds the price of truck n. */
export const getTruckUnlockConsume = () => truckPrices(ConfigManager.getConfig('Global')!)

export const getTruckCount = () => getTruckUnlockConsume().length

/** Item numbers and markers. With `asRandom`, several prizes fold into one marker, and only books stay beside it. */
export function getShowReward(mapId: number, withEvent = true, asRandom = false): number[] {
  const prizes = getTruckMapCfg(mapId)?.reward_show
  if (!prizes) return []
  const books = prizes.filter(itemNo => mainData.getItemConf(itemNo)?.type === TRAINING_BOOK)
  const shown = asRandom && prizes.length !== 1 ? [TruckOrderRewardShow.RandReward, ...books] : [...prizes]
  return withEvent ? [...shown, TruckOrderRewardShow.RandEvent] : shown
}

/** What a truck of a level does for its order, in words: coins, time, chance and size of a doubled prize, chance of events. */
export function truckBonuses(row: TruckRow) {
  const rates = [row.add_gold, row.reduce_time, row.income_ratio, row.income_percentage, row.event_ratio]
  return rates.map((rate, i) => `${rate === 0 ? '' : i === 1 ? '-' : '+'}${rate / 100}%`)
}

/** Those skills of a card that help a truck. */
export function truckSkills({ cardId, cardStar }: Pick<Card, 'cardId' | 'cardStar'>) {
  const skills = buildData.getBuildingDescConf(TRUCK_YARD)?.skill ?? []
  return getCardSkills(cardId, cardStar).filter(({ skill_id }) => skills.includes(skill_id))
}
