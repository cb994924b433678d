/** The registration of the jumps to other features. */
import { feature } from '../../core/feature.ts'
import { jumptoCtrl } from './jumptoCtrl.ts'
import { jumptoData } from './jumptoData.ts'

export const initJumpto = feature({ services: [jumptoData, jumptoCtrl] })
