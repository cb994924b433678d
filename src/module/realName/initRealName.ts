/** The registration of the real-name verification. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initRealName = feature({})
