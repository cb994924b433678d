/** The registration of the season pass. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initPass = feature({})
