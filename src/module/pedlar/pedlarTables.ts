/** What the tables say about pedlars, and the way into the people's own table. */
import { PEDLAR_SETTING } from '../../../rules/pedlar.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'
import { mainData } from '../main/mainData.ts'

export const getPeopleConf = rowOrTable('People', 0)
export const getPedlarTalkingConf = rowOrTable('PedlarTalking', 0)

/** Of the day's refills with diamonds, one after the other. */
export const refillPrices = () => mainData.getGlobalConf(PEDLAR_SETTING.refillPrices)?.param2 ?? []
export const getConsumeDiamondMaxTimes = () => refillPrices().length
