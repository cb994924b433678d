/** The registration of the list of building sites. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { constructingCtrl } from './constructingCtrl.ts'

/**
 * Registers the building sites window with its loading split in two: the binder and the window's
 * code are fetched through dynamic imports, while constructingCtrl is imported with this module
 * and handed over as a service.
 */
export const initConstructing = feature({
  views: { package: 'Constructing', binder: () => import('../../ui/Constructing/ConstructingBinder.ts') },
  windows: { ConstructingWin: { stack: WinStack.Win, load: () => import('./ConstructingWin.ts') } },
  services: [constructingCtrl],
})
