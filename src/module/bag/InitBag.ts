/** The registration of the bag. */
import { feature } from '../../core/feature.ts'
import { BagData } from './BagData.ts'

export const InitBag = feature({ services: [BagData] })
