/** The state in which its records put a building now: work goes before production, a running job before its goods. */
import { BuildingCtrl } from '../../../module/building/BuildingCtrl.ts'
import { fruitTreeData } from '../../../module/fruittree/fruitTreeData.ts'
import { BuildState, ProductQueueType } from '../buildDefine.ts'
import { workState } from '../workState.ts'
import type { PlacedBuilding } from './PlacedBuilding.ts'

export function stateOf(building: PlacedBuilding) {
  const { row, buildId } = building
  const work = building._getBuildQueue()
  if (work) return workState(row, work) ?? building.BuildState
  const head = building._getProductQueue()?.[0]
  if (head && head.status !== ProductQueueType.lineup) return BuildState.producing
  if (building._getFinishProduct()?.length) return BuildState.produceFinish
  if (head) return BuildState.produceWaiting
  const canGrowUp = fruitTreeData.isYoungFruitTree(row.id) && BuildingCtrl.checkBuildUpCondition(buildId, true)
  return canGrowUp ? BuildState.repairReady : BuildState.normal
}
