/** The registration of the rare buildings: those that are sold, and the wonders. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { DecorationCtrl } from './DecorationCtrl.ts'

export const Decoration = feature({
  views: {
    package: 'Decoration',
    binder: () => import('../../ui/Decoration/DecorationBinder.ts'),
    extensions: [() => import('./DecorationItem.ts')],
  },
  windows: {
    DecorationWin: { stack: WinStack.WinFull, full: true, load: () => import('./DecorationWin.ts') },
    WonderWin: { stack: WinStack.WinFull, full: true, load: () => import('./WonderWin.ts') },
  },
  services: [DecorationCtrl],
})
