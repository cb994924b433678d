/** The registration of the windows for speeding up. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const Accelerate = feature({})
