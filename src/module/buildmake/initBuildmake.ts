/** The registration of the building store. */
import { feature } from '../../core/feature.ts'
import { buildmakeCtrl } from './buildmakeCtrl.ts'
import { buildmakeData } from './buildmakeData.ts'

export const initBuildmake = feature({ services: [buildmakeCtrl, buildmakeData] })
