/** Puts what the shared rule finds in the way of a level into the codes that the windows go by. */

import type { UpgradeObstacle } from '../../../../rules/building.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { GOLD_ITEM_ID } from '../../main/mainDefine.ts'
import { Level_Up_Error as Code, type LevelUpResult } from './UpCondition.ts'

export function levelUpResult(obstacle: UpgradeObstacle | undefined): LevelUpResult {
  if (!obstacle || obstacle.reason === 'top') return { code: Code.Success }
  switch (obstacle.reason) {
    case 'workers':
      return { code: Code.Human, data: obstacle.missing }
    case 'level':
      return { code: Code.Level, data: obstacle.need }
    case 'money':
      return { code: obstacle.itemNo === GOLD_ITEM_ID ? Code.Gold : Code.Diamond, data: obstacle.itemNo }
    case 'materials':
      return { code: Code.Material, data: obstacle.short.map(({ id, num }) => ({ itemNo: id, itemCount: num })) }
    default:
      return missingBuilding(obstacle)
  }
}

function missingBuilding({ reason, kind, have, need }: Extract<UpgradeObstacle, { kind: number }>): LevelUpResult {
  const which = { name: buildData.getBuildingDescConf(kind)?.name ?? '', building: kind }
  if (reason === 'noBuilding') return { code: Code.BuildingMake, data: which }
  if (reason === 'buildingLevel') return { code: Code.BuildingLv, data: { ...which, curLv: have, needLv: need } }
  return { code: Code.BuildingCount, data: { ...which, curCount: have, needCount: need } }
}
