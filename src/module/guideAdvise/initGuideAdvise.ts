/** The registration of the guide's advice. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initGuideAdvise = feature({})
