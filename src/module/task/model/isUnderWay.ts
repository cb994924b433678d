/** Whether the work that a task asks for has begun in the village. */

import { TaskGoal } from '../../../../rules/task.ts'
import type { TaskRow } from '../../../../tables/generated/Tables.ts'
import { areaData } from '../../../map/area/areaData.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BuildState } from '../../../map/build/buildDefine.ts'

const AT_WORK: (BuildState | undefined)[] = [
  BuildState.building,
  BuildState.buildFinish,
  BuildState.repairing,
  BuildState.repairFinish,
  BuildState.upgrading,
  BuildState.upgradeFinish,
]

export function isUnderWay({ type, params: [kind, target] }: TaskRow) {
  if (type === TaskGoal.buildings) return buildData.getBuildIDsByBuildingNo(kind).length >= target
  if (type === TaskGoal.buildingLevel) return buildData.getBuildIDsByBuildingNo(kind).some(isAtWork)
  return type === TaskGoal.areas && areaData.getAreaDataIDs().length >= target
}

const isAtWork = (buildId: number) => AT_WORK.includes(buildCtrl.getBuildObject(buildId)?.BuildState)
