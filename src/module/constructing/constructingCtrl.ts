/** Keeps the list of the player's buildings and land under work, and a red point for each that is done. */

import { AreaStatus } from '../../../rules/area.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { areaData } from '../../map/area/areaData.ts'
import { buildData } from '../../map/build/buildData.ts'

export enum SiteCategory {
  building = 0,
  area = 1,
}

/** The id of a site's red point: a building and an area may have the same number. */
export const redPointOf = (category: SiteCategory, id: number) => `${SiteCategory[category]} ${id}`

class ConstructingController {
  private readonly buildIds = new Set<number>()
  private readonly areaIds = new Set<number>()

  init() {
    this.buildIds.clear()
    this.areaIds.clear()
    TimerManager.unscheduleForTarget(this)
    EventManager.unregAllEvent(this)
    EventManager.regEvent(EventType.BuildStateChange, this.buildStateChange, this)
  }

  getconstructingBuildIDs() {
    return [...this.buildIds]
  }

  getConstructingAreaIDs() {
    return [...this.areaIds]
  }

  /** Reads the player's own record, whichever village is shown. */
  areaStateChange(areaId: number) {
    this.keep(this.areaIds, areaId, reclaimedUntil(areaId) !== undefined)
  }

  private buildStateChange(buildId: number) {
    this.keep(this.buildIds, buildId, builtUntil(buildId) !== undefined)
  }

  private keep(ids: Set<number>, id: number, isUnderWork: boolean) {
    const before = ids.size
    if (isUnderWork) ids.add(id)
    else ids.delete(id)
    if (ids.size !== before) EventManager.sendEvent(EventType.ConstructingNumChange)
    this.refreshRedPoints()
  }

  private refreshRedPoints() {
    RedPointManager.reset(RedPointType.Constructiong)
    for (const id of this.buildIds) showWhenDone(SiteCategory.building, id, builtUntil(id))
    for (const id of this.areaIds) showWhenDone(SiteCategory.area, id, reclaimedUntil(id))
    this.watchLand()
  }

  /** A building tells when its work is done. Land does not while its bar is out of view. */
  private watchLand() {
    const ends = [...this.areaIds].map(id => reclaimedUntil(id) ?? 0).filter(end => end > TimeManager.serverTime)
    const next = Math.min(...ends)
    TimerManager.unscheduleForTarget(this)
    if (ends.length === 0) return
    TimerManager.scheduleForver(() => next <= TimeManager.serverTime && this.refreshRedPoints(), this)
  }
}

function showWhenDone(category: SiteCategory, id: number, end = Infinity) {
  RedPointManager.update(RedPointType.Constructiong, end <= TimeManager.serverTime, redPointOf(category, id))
}

const builtUntil = (buildId: number) => buildData.getBuildQueue(buildId)?.endTime

function reclaimedUntil(areaId: number) {
  const area = areaData.getAreaDataByID(areaId)
  return area?.status === AreaStatus.unlocking ? area.unlockEnd : undefined
}

export const constructingCtrl = new ConstructingController()
