/** Opens trains or trucks through their station: the feature once it is repaired, else the page that repairs it. */
import { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BuildingType } from '../../building/BuildingDefine.ts'

interface Station {
  /** The kind of building that it is until it is repaired. */
  ruin: number
  isRepaired(): boolean
  win: WinType
}

export const TRAIN_STATION: Station = {
  ruin: 10110021,
  isRepaired: () => buildData.isTrainRepaired(),
  win: WinType.TrainWin,
}
export const TRUCK_STATION: Station = {
  ruin: 10110011,
  isRepaired: () => buildData.isTrunkRepaired(),
  win: WinType.TruckWin,
}

export function openStation({ ruin, isRepaired, win }: Station, params?: unknown) {
  if (isRepaired()) return UIManager.openWin(win, params)
  const buildId = buildData.getBuildDataByCfgBuilding(ruin)?.buildId
  if (buildId) UIManager.openWin(WinType.BuildingWin, { buildId, type: BuildingType.Upgrade })
}
