/** The registration of the areas of land. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { mapMgr } from '../mapMgr.ts'
import { AreaObject } from './AreaObject.ts'
import { areaCtrl } from './areaCtrl.ts'
import { areaData } from './areaData.ts'

const onTheMap = {
  init() {
    areaCtrl.objectSource = {
      make: (areaId, isSelf) => new AreaObject(areaId, isSelf ? areaData : friendManorData.areas),
      visitedFreeIds: () => friendManorData.areas.getFreeAreaIdList(),
      showFree,
    }
  },
}

function showFree(areaIds: number[]) {
  for (const areaId of areaIds) mapMgr.land.freeArea(areaId)
  if (areaIds.length === 0) return
  const [x, y] = areaData.getInitAreaConf(areaIds[0])?.ui_tile_pos ?? []
  if (x && y) mapMgr.camera.moveMapToTile(x, y)
}

export const initArea = feature({
  views: { package: 'Area', binder: () => import('../../ui/Area/AreaBinder.ts') },
  windows: {
    AreaUnlockWin: { stack: WinStack.Win, full: true, load: () => import('./AreaUnlockWin.ts') },
  },
  services: [areaData, areaCtrl, onTheMap],
})
