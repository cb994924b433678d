/** The registration of the bag. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const InitBag = feature({})
