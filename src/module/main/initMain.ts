/** The registration of the main screen and the player's model. */
import { feature } from '../../core/feature.ts'
import { mainData } from './mainData.ts'

export const initMain = feature({ services: [mainData] })
