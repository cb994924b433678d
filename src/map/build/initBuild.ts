/** The registration of the buildings on the map. */
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { buildCtrl } from './buildCtrl.ts'
import { buildData } from './buildData.ts'
import { makeBuildObject } from './makeBuildObject.ts'

export const initBuild = {
  init() {
    buildData.init()
    buildCtrl.init()
    buildCtrl.objectSource = { make: makeBuildObject, visitedIds: () => friendManorData.getBuildList() }
  },
}
