/** The registration of the timed activities. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initActivity = feature({})
