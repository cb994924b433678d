/** The registration of the main house. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const MainBuilding = feature({})
