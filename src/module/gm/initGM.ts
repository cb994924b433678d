/** The registration of the debugging tools. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { gmCtrl } from './gmCtrl.ts'
import { gmData } from './gmData.ts'

export const initGM = feature({
  views: { package: 'GM', binder: () => import('../../ui/GM/GMBinder.ts'), extensions: [() => import('./GMWin.ts')] },
  windows: { GMWin: { stack: WinStack.Win, load: () => import('./GMWin.ts') } },
  services: [gmData, gmCtrl],
})
