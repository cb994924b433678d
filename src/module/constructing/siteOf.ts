/** What the list of building sites shows of a building or a piece of land, as it is now. */

import { CommonText } from '../../core/CommonText.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { areaData } from '../../map/area/areaData.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH, BuildState } from '../../map/build/buildDefine.ts'
import { rowOfBuilding } from '../../map/ui/rowOfBuilding.ts'
import { IMAGE_AREA_UNLOCK_PATH } from '../main/mainDefine.ts'

/**
 * Turns an id and its category into the name, icon, state text and seconds left that one row
 * needs. siteOf picks the reader by category, as the id alone does not tell a building from a
 * piece of land. Nothing is kept between calls: both readers look up the records and the server
 * time afresh, so a running countdown needs a new call for each step.
 */
export enum SiteCategory {
  building = 0,
  area = 1,
}

export interface SiteEntry {
  id: number
  category: SiteCategory
}

/**
 * A state without an entry here, such as normal, has no words, and buildingSite then gives an
 * undefined state.
 */
const WORDS: Partial<Record<BuildState, keyof typeof CommonText.Building>> = {
  [BuildState.building]: 'creating',
  [BuildState.upgrading]: 'upgrading',
  [BuildState.repairing]: 'repairing',
  [BuildState.buildFinish]: 'buildFinish',
  [BuildState.repairFinish]: 'repairFinish',
  [BuildState.upgradeFinish]: 'upgradeFinish',
}

export const siteOf = ({ id, category }: SiteEntry) =>
  category === SiteCategory.area ? areaSite(id) : buildingSite(id)

/**
 * With an endTime of 1000 and a server time of 940, 60 is left. A building without a queue counts
 * its end as 0, so the result drops below zero instead of being undefined.
 */
function buildingSite(buildId: number) {
  const row = rowOfBuilding(buildId)
  const words = WORDS[buildCtrl.getBuildObject(buildId)?.BuildState ?? BuildState.normal]
  return {
    name: row?.name ?? '',
    icon: row ? BUILD_ICON_PATH + row.icon : '',
    state: words && CommonText.Building[words],
    secondsLeft: (buildData.getBuildQueue(buildId)?.endTime ?? 0) - TimeManager.serverTime,
  }
}

function areaSite(areaId: number) {
  const row = areaData.getInitAreaConf(areaId)
  const secondsLeft = (areaData.getAreaDataByID(areaId)?.unlockEnd ?? 0) - TimeManager.serverTime
  // The clock decides here and not the status of the area: 1 second left still reads as unlocking,
  // exactly 0 as finished.
  return {
    name: row?.name ?? '',
    icon: row ? IMAGE_AREA_UNLOCK_PATH + row.icon : '',
    state: secondsLeft > 0 ? CommonText.Area.unlocking : CommonText.Area.unlockFinish,
    secondsLeft,
  }
}
