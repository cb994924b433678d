/** The registration of the rankings. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const Rank = feature({})
