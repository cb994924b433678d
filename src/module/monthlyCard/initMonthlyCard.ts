/** The registration of the monthly card. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initMonthlyCard = feature({})
