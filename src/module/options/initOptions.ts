/** The registration of the settings. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initOptions = feature({})
