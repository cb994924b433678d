/** The registration of the fruit trees. */
import { feature } from '../../core/feature.ts'
import { fruitTreeCtrl } from './fruitTreeCtrl.ts'

export const initFruitTree = feature({ services: [fruitTreeCtrl] })
