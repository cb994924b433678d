/** The registration of the build catalogue and the building store. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { buildmakeCtrl } from './buildmakeCtrl.ts'
import { buildmakeData } from './buildmakeData.ts'

/**
 * Hands `feature` the views, windows and services of the module. Views and windows are given as
 * functions around a dynamic import, so their code loads when called, while the two services are
 * imported at once. `WarehouseWin.ts` serves twice, since it also exports the cell class.
 */
export const initBuildmake = feature({
  views: {
    package: 'Buildmake',
    binder: () => import('../../ui/Buildmake/BuildmakeBinder.ts'),
    extensions: [() => import('./BuildItem.ts'), () => import('./WarehouseWin.ts')],
  },
  windows: {
    Buildmake: { stack: WinStack.Win4, load: () => import('./BuildmakeWin.ts') },
    WarehouseWin: { stack: WinStack.Win4, load: () => import('./WarehouseWin.ts') },
    BuildInfoWin: { stack: WinStack.WinFull, full: true, load: () => import('./BuildInfoWin.ts') },
  },
  services: [buildmakeCtrl, buildmakeData],
})
