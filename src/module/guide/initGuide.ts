/** The registration of the tutorial. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initGuide = feature({})
