/** The registration of the debugging tools. */
import { feature } from '../../core/feature.ts'
import { gmCtrl } from './gmCtrl.ts'

export const initGM = feature({ services: [gmCtrl] })
