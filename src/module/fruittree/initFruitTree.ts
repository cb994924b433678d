/** The registration of the fruit trees. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { fruitTreeCtrl } from './fruitTreeCtrl.ts'

export const initFruitTree = feature({
  views: { package: 'FruitTree', binder: () => import('../../ui/FruitTree/FruitTreeBinder.ts') },
  windows: { FruitTreeWin: { stack: WinStack.Win, load: () => import('./FruitTreeWin.ts') } },
  services: [fruitTreeCtrl],
})
