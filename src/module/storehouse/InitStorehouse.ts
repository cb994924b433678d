/** The registration of the storehouse. */
import { feature } from '../../core/feature.ts'
import { StorehouseData } from './StorehouseData.ts'

export const InitStorehouse = feature({ services: [StorehouseData] })
