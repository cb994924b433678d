/** The registration of the shop. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initMall = feature({})
