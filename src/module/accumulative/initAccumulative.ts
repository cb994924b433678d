/** The registration of the gifts for accumulated payments. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initAccumulative = feature({})
