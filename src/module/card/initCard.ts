/** The registration of the cards. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initCard = feature({})
