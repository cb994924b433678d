/** The registration of the buildings on the map. */
import { feature } from '../../core/feature.ts'
import { buildCtrl } from './buildCtrl.ts'
import { buildData } from './buildData.ts'

export const initBuild = feature({ services: [buildData, buildCtrl] })
