/** The registration of the season pass. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { passCtrl } from './passCtrl.ts'
import { passData } from './passData.ts'

/**
 * Hands the views, windows and services of the pass to feature, with views and windows as
 * functions that import nothing until they are called, while passData and passCtrl are loaded
 * along with this module.
 */
export const initPass = feature({
  views: {
    package: 'Pass',
    binder: () => import('../../ui/Pass/PassBinder.ts'),
    extensions: [() => import('./passItem.ts')],
  },
  windows: {
    PassWin: { stack: WinStack.Win, full: true, load: () => import('./passWin.ts') },
    PassBuyWin: { stack: WinStack.Win2, load: () => import('./passBuyWin.ts') },
  },
  services: [passData, passCtrl],
})
