/** The registration of the trucks. It has no windows yet. */
import { feature } from '../../core/feature.ts'
import { TruckCtrl } from './TruckCtrl.ts'
import { TruckData } from './TruckData.ts'

export const Truck = feature({ services: [TruckData, TruckCtrl] })
