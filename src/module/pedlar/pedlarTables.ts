/** What the tables say about pedlars, and the way into the people's own table. */
import { setting } from '../../core/ConfigManager.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'

export const getPeopleConf = rowOrTable('People', 0)
export const getPedlarTalkingConf = rowOrTable('PedlarTalking', 0)

/** Of the day's refills with diamonds, one after the other. */
export const getConsumeDiamondMaxTimes = () => setting('pedlarRefillPrices').length
