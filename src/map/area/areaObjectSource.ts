/** How the area controller puts the land of a village on the map. */
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { mapMgr } from '../mapMgr.ts'
import { AreaObject } from './AreaObject.ts'
import { areaData } from './areaData.ts'
import type { AreaObjectSource } from './ctrl/AreaRegistry.ts'
import { FriendAreaObject } from './FriendAreaObject.ts'

export const areaObjectSource: AreaObjectSource = {
  make: (areaId, isSelf) => (isSelf ? new AreaObject(areaId) : new FriendAreaObject(areaId)),

  visitedFreeIds: () => friendManorData.getFreeAreaIdList(),

  showFree(areaIds) {
    for (const areaId of areaIds) mapMgr.land.freeArea(areaId)
    if (areaIds.length === 0) return
    const [x, y] = areaData.getInitAreaConf(areaIds[0])?.ui_tile_pos ?? []
    if (x && y) mapMgr.camera.moveMapToTile(x, y)
  },
}
