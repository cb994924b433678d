/** The registration of the people and animals on the map. */
import { feature } from '../../core/feature.ts'
import { peopleCtrl } from './peopleCtrl.ts'
import { peopleData } from './peopleData.ts'

export const initPeople = feature({ services: [peopleData, peopleCtrl] })
