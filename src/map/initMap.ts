/** Brings the services of the village up, at the start and after every logout: after the core, before the features. */
import { initArea } from './area/initArea.ts'
import { initBuild } from './build/initBuild.ts'
import { mapCtrl } from './mapCtrl.ts'
import { mapMgr } from './mapMgr.ts'
import { initPeople } from './people/initPeople.ts'
import { initUI } from './ui/initUI.ts'

export const initMap = {
  init() {
    mapMgr.init()
    mapCtrl.init()
    initBuild.init()
    initPeople.init()
    initArea.init()
    initUI.init()
  },
}
