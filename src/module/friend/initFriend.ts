/** The registration of the friends. */
import { feature } from '../../core/feature.ts'
import { friendCtrl } from './friendCtrl.ts'
import { friendData } from './friendData.ts'

export const initFriend = feature({ services: [friendCtrl, friendData] })
