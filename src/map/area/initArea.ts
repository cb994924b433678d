/** The registration of the areas of land. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { areaCtrl } from './areaCtrl.ts'
import { areaData } from './areaData.ts'
import { areaObjectSource } from './areaObjectSource.ts'

const onTheMap = {
  init() {
    areaCtrl.objectSource = areaObjectSource
  },
}

export const initArea = feature({
  views: { package: 'Area', binder: () => import('../../ui/Area/AreaBinder.ts') },
  windows: {
    AreaUnlockWin: { stack: WinStack.Win, full: true, load: () => import('./AreaUnlockWin.ts') },
  },
  services: [areaData, areaCtrl, onTheMap],
})
