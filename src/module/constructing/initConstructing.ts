/** The registration of the list of building sites. */
import { feature } from '../../core/feature.ts'
import { constructingCtrl } from './constructingCtrl.ts'

export const initConstructing = feature({ services: [constructingCtrl] })
