/** Registers the loading feature. It has no windows: its views are nodes on the Canvas. */
import { feature } from '../../core/feature.ts'
import { loadingCtrl } from './loadingCtrl.ts'
import { loadingData } from './loadingData.ts'

export const initLoading = feature({ services: [loadingData, loadingCtrl] })
