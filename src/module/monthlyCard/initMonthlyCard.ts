/** The registration of the monthly card. It has no window yet. */
import { feature } from '../../core/feature.ts'
import { MonthlyCardData } from './MonthlyCardData.ts'

export const initMonthlyCard = feature({ services: [MonthlyCardData] })
