/** The registration of the layout editor. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { layoutWatch } from './layoutWatch.ts'

export const initLayout = feature({
  views: {
    package: 'Layout',
    binder: () => import('../../ui/Layout/LayoutBinder.ts'),
    extensions: [() => import('./WarehouseLayoutList.ts')],
  },
  windows: { LayoutWin: { stack: WinStack.Layout, full: true, load: () => import('./LayoutWin.ts') } },
  services: [layoutWatch],
})
