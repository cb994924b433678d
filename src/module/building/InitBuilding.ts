/** The registration of the window of a building. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const Building = feature({})
