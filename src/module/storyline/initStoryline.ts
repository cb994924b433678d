/** The registration of the stories. */
import { feature } from '../../core/feature.ts'
import { storylineCtrl } from './storylineCtrl.ts'
import { storylineData } from './storylineData.ts'

export const initStoryline = feature({ services: [storylineCtrl, storylineData], servicesFirst: true })
