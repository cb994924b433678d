/** The registration of the windows for speeding up. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'

export const Accelerate = feature({
  views: {
    package: 'Accelerate',
    binder: () => import('../../ui/Accelerate/AccelerateBinder.ts'),
    extensions: [() => import('./AccelerateNItem.ts'), () => import('./AccelerateQuicklyNWin.ts')],
  },
  windows: {
    AccelerateNWin: { stack: WinStack.Win4, load: () => import('./AccelerateNWin.ts') },
    AccelerateQuicklyNWin: { stack: WinStack.Win5, load: () => import('./AccelerateQuicklyNWin.ts') },
  },
})
