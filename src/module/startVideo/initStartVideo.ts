/** The registration of the start video. The game has no clip, so `initModule.ts` leaves it out. */
import { feature } from '../../core/feature.ts'
import { startVideoCtrl } from './startVideoCtrl.ts'

export const initStartVideo = feature({ services: [startVideoCtrl] })
