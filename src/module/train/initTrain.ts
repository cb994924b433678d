/** The registration of the trains. */
import { feature } from '../../core/feature.ts'
import { TrainCrtl } from './TrainCrtl.ts'
import { TrainData } from './TrainData.ts'

export const initTrain = feature({ services: [TrainCrtl, TrainData] })
