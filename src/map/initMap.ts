/** Brings the services of the village up, at the start and after every logout: after the core, before the features. */
import { buildData } from './build/buildData.ts'

export const initMap = {
  init() {
    buildData.init()
  },
}
