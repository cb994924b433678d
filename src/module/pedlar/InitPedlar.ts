/** The registration of the pedlars. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { PedlarCtrl } from './PedlarCtrl.ts'
import { PedlarData } from './PedlarData.ts'

/**
 * Hands the pedlar package to the feature system: its windows with their stacks, and the two
 * services. Views and windows are given as functions that import them, so their code loads only
 * when one is called.
 */
export const InitPedlar = feature({
  views: {
    package: 'Pedlar',
    binder: () => import('../../ui/Pedlar/PedlarBinder.ts'),
    extensions: [() => import('./PedlarTeaBoothItem.ts')],
  },
  windows: {
    Pedelar: { stack: WinStack.Win, load: () => import('./PedlarWin.ts') },
    PedlarTeaBoothWin: { stack: WinStack.Win, load: () => import('./PedlarTeaBoothWin.ts') },
    PedlarEnergyWin: { stack: WinStack.Win2, load: () => import('./PedlarEnergyWin.ts') },
  },
  services: [PedlarCtrl, PedlarData],
})
