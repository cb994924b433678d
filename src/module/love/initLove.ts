/** The registration of the couples. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initLove = feature({})
