/** Keeps the list of the player's land that is being reclaimed, and a red point for each piece that is done. */
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { areaData } from '../../map/area/areaData.ts'
import { AreaStatus } from '../../map/area/areaDefine.ts'

class ConstructingController {
  private readonly areaIds = new Set<number>()

  init() {
    this.areaIds.clear()
  }

  getConstructingAreaIDs() {
    return [...this.areaIds]
  }

  /** Reads the player's own record, whichever village is shown. */
  areaStateChange(areaId: number) {
    const before = this.areaIds.size
    if (areaData.getAreaDataByID(areaId)?.status === AreaStatus.unlocking) this.areaIds.add(areaId)
    else this.areaIds.delete(areaId)
    if (this.areaIds.size !== before) EventManager.sendEvent(EventType.ConstructingNumChange)
    this.refreshRedPoints()
  }

  private refreshRedPoints() {
    RedPointManager.reset(RedPointType.Constructiong)
    for (const areaId of this.areaIds) {
      const area = areaData.getAreaDataByID(areaId)
      const isDone = area?.status === AreaStatus.unlocking && area.unlockEnd <= TimeManager.serverTime
      RedPointManager.update(RedPointType.Constructiong, isDone, areaId)
    }
  }
}

export const constructingCtrl = new ConstructingController()
