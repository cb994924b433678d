/** The registration of the people and animals on the map. */
import { peopleCtrl } from './peopleCtrl.ts'
import { peopleData } from './peopleData.ts'

export const initPeople = {
  init() {
    peopleData.init()
    peopleCtrl.init()
  },
}
