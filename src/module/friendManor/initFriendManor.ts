/** The registration of the visits to other villages. */
import { feature } from '../../core/feature.ts'
import { friendManorCtrl } from './friendManorCtrl.ts'
import { friendManorData } from './friendManorData.ts'

export const initFriendManor = feature({ services: [friendManorData, friendManorCtrl] })
