/** The registration of the stamp album. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initStamp = feature({})
