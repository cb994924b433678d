/** The registration of the catalogue of buildings. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initBuildmake = feature({})
