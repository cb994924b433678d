/** The registration of the stories. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initStoryline = feature({})
