/** Brings the services of the village up, at the start and after every logout: after the core, before the features. */
import { initArea } from './area/initArea.ts'
import { initBuild } from './build/initBuild.ts'

export const initMap = {
  init() {
    initBuild.init()
    initArea.init()
  },
}
