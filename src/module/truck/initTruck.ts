/** The registration of the trucks. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const Truck = feature({})
