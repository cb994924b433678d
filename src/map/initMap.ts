/** Brings the services of the village up, at the start and after every logout: after the core, before the features. */
import { areaCtrl } from './area/areaCtrl.ts'
import { initArea } from './area/initArea.ts'
import { buildCtrl } from './build/buildCtrl.ts'
import { initBuild } from './build/initBuild.ts'
import { mapCtrl } from './mapCtrl.ts'
import { mapMgr } from './mapMgr.ts'
import { initPeople } from './people/initPeople.ts'
import { peopleCtrl } from './people/peopleCtrl.ts'
import { initUI } from './ui/initUI.ts'

export const initMap = {
  init() {
    mapMgr.init()
    mapMgr.village = [
      { enter: isOwn => areaCtrl.initAreas(isOwn), leave: () => areaCtrl.destroyAllAreaObjects() },
      { enter: isOwn => buildCtrl.initBuilds(isOwn), leave: () => buildCtrl.destroyAllBuildObjects() },
      { enter: isOwn => peopleCtrl.initPeoples(isOwn), leave: () => peopleCtrl.destroyAllPeopleObjects() },
      { enter: isOwn => mapCtrl.initGiftObjects(isOwn), leave: () => mapCtrl.destroyAllGiftObjects() },
      { enter: () => mapCtrl.initSkyObjects(), leave: () => mapCtrl.destroyAllSkyOjbects() },
      { enter: () => peopleCtrl.initAnimalObjects(), leave: () => peopleCtrl.destroyAllAnimalObjects() },
      { enter: isOwn => isOwn && mapCtrl.initTruck(), leave: () => mapCtrl.destroyAllTruckObjects() },
      { enter: isOwn => isOwn && mapCtrl.initTrain(), leave: () => mapCtrl.destroyAllTrainObjects() },
    ]
    mapCtrl.init()
    initBuild.init()
    initPeople.init()
    initArea.init()
    initUI.init()
  },
}
