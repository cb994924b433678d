/** The state in which construction, upgrade or repair puts a building now; nothing without such work. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { BuildQueueType, BuildState, BuildType } from './buildDefine.ts'

export function workState(row: Pick<BuildingRow, 'type' | 'level'>, work?: Proto.Building.BuildQueueData) {
  if (!work) return undefined
  const isRunning = work.endTime > TimeManager.serverTime
  switch (work.queueType) {
    case BuildQueueType.Building:
      return isRunning ? BuildState.building : BuildState.buildFinish
    case BuildQueueType.Upgrading:
      if (row.type === BuildType.Repairable) return isRunning ? BuildState.repairing : BuildState.repairFinish
      return isRunning ? BuildState.upgrading : BuildState.upgradeFinish
    case BuildQueueType.Finish:
      return row.level === 0 ? BuildState.buildFinish : BuildState.upgradeFinish
  }
}
