/** The registration of the real-name verification. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { realnameCtrl } from './realnameCtrl.ts'
import { realnameData } from './realnameData.ts'

/**
 * Registers the package, the window and two services. Binder and window are fetched by dynamic
 * imports when their functions are called; the services load with this module.
 */
export const initRealName = feature({
  views: { package: 'RealName', binder: () => import('../../ui/RealName/RealNameBinder.ts') },
  windows: { RealName: { stack: WinStack.Win, load: () => import('./RealNameWin.ts') } },
  services: [realnameData, realnameCtrl],
})
