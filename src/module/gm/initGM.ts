/** The registration of the debugging tools. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initGM = feature({})
