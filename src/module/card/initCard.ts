/** The registration of the cards. It has no windows yet. */
import { feature } from '../../core/feature.ts'
import { CardCtrl } from './CardCtrl.ts'
import { CardData } from './CardData.ts'

export const initCard = feature({ services: [CardData, CardCtrl] })
