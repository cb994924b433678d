/** The registration of the train. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initTrain = feature({})
