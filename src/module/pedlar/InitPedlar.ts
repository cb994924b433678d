/** The registration of the pedlars. */
import { feature } from '../../core/feature.ts'
import { PedlarCtrl } from './PedlarCtrl.ts'
import { PedlarData } from './PedlarData.ts'

export const InitPedlar = feature({ services: [PedlarCtrl, PedlarData] })
