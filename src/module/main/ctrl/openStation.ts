/** Opens trains or trucks through their station: the feature once it is repaired, else what gets the repair done. */

import { RUINED_TRAIN_STATION, RUINED_TRUCK_YARD } from '../../../../rules/building.ts'
import { AccelerateType } from '../../../../rules/speedUp.ts'
import { WinType } from '../../../core/Define.ts'
import { type AutoOpen, UIManager } from '../../../core/UIManager.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BuildState } from '../../../map/build/buildDefine.ts'
import { workState } from '../../../map/build/workState.ts'
import { BuildingType } from '../../building/BuildingDefine.ts'
import { TrainCrtl } from '../../train/TrainCrtl.ts'
import { TruckCtrl } from '../../truck/TruckCtrl.ts'

interface Station {
  /** The kind of building that it is until it is repaired. */
  ruin: number
  isRepaired(): boolean
  win: WinType
  turnCamera(): void
}

export const TRAIN_STATION: Station = {
  ruin: RUINED_TRAIN_STATION,
  isRepaired: () => buildData.isTrainRepaired(),
  win: WinType.TrainWin,
  turnCamera: () => TrainCrtl.turnToTrainBuilding(),
}
export const TRUCK_STATION: Station = {
  ruin: RUINED_TRUCK_YARD,
  isRepaired: () => buildData.isTrunkRepaired(),
  win: WinType.TruckWin,
  turnCamera: () => TruckCtrl.turnToTruckBuilding(),
}

export function openStation({ ruin, isRepaired, win, turnCamera }: Station, params?: AutoOpen) {
  const buildId = buildData.getBuildDataByCfgBuilding(ruin)?.buildId ?? 0
  const state = stateOf(buildId)
  // The finished work waits on the map for the player's tap.
  if (state === BuildState.repairFinish || state === BuildState.upgradeFinish) return turnCamera()
  if (state === BuildState.repairing || state === BuildState.upgrading) {
    UIManager.openWin(WinType.AccelerateNWin, { type: AccelerateType.Building, buildID: buildId })
    turnCamera()
  } else if (isRepaired()) {
    UIManager.openWin(win, params)
    turnCamera()
  } else if (buildId) {
    UIManager.openWin(WinType.BuildingWin, { buildId, type: BuildingType.Upgrade })
  }
}

/** From its records while it is not on the map. */
function stateOf(buildId: number) {
  const build = buildData.getBuildData(buildId)
  const row = build && buildData.getBuildingConf(build.buildNo)
  return buildCtrl.getBuildObject(buildId)?.BuildState ?? (row && workState(row, buildData.getBuildQueue(buildId)))
}
