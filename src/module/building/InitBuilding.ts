/** The registration of production and upgrades. It has no windows yet. */
import { feature } from '../../core/feature.ts'
import { BuildingCtrl } from './BuildingCtrl.ts'
import { BuildingData } from './BuildingData.ts'

export const Building = feature({ services: [BuildingCtrl, BuildingData] })
