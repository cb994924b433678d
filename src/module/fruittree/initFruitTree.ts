/** The registration of the fruit tree. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initFruitTree = feature({})
