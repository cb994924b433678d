/** The registration of the shop. */
import { feature } from '../../core/feature.ts'
import { mallCtrl } from './mallCtrl.ts'
import { mallData } from './mallData.ts'

export const initMall = feature({ services: [mallCtrl, mallData] })
