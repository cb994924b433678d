/** The registration of the album of card sets. It has no windows yet. */
import { feature } from '../../core/feature.ts'
import { StampCtrl } from './StampCtrl.ts'
import { StampData } from './StampData.ts'

export const initStamp = feature({ services: [StampData, StampCtrl] })
