/** The registration of the areas of land. */
import { feature } from '../../core/feature.ts'
import { areaCtrl } from './areaCtrl.ts'
import { areaData } from './areaData.ts'

export const initArea = feature({ services: [areaData, areaCtrl] })
