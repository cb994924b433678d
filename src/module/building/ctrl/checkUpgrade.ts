/** Whether the client sees nothing in the way of a building's next level. Unless `quiet`, the player is told what is. */

import { priceOf, type UpgradeObstacle, upgradeObstacle } from '../../../../rules/building.ts'
import type { Need } from '../../../../rules/items.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { ConfigManager } from '../../../core/ConfigManager.ts'
import { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { toast } from '../../common/toast.ts'
import { GOLD_ITEM_ID } from '../../main/mainDefine.ts'
import { ownStanding } from './ownStanding.ts'

export function checkUpgrade(buildId: number, quiet: boolean): boolean {
  const build = buildData.getBuildData(buildId)
  const row = build && buildData.getBuildingConf(build.buildNo)
  if (!row) return false
  if (buildData.getProductQueueCount(buildId) > 0) {
    if (!quiet) toast(CommonText.Tips.openBuildupError)
    return false
  }
  const tables = { BuildingCost: ConfigManager.getConfig('BuildingCost') ?? {} }
  const standing = ownStanding()
  const obstacle = upgradeObstacle(tables, row, standing)
  // The top level has no conditions. Its window offers no button, and the server would name the reason.
  if (!obstacle || obstacle.reason === 'top') return true
  if (!quiet) tell(obstacle, priceOf(tables, row, standing))
  return false
}

function tell(obstacle: Exclude<UpgradeObstacle, { reason: 'top' }>, price: Need[]) {
  switch (obstacle.reason) {
    case 'workers':
      return UIManager.openWin(WinType.LackPeopleWin)
    case 'level':
      return toast(CommonText.Tips.playerLvLimit.format(obstacle.need))
    case 'money':
      return offerMoney(price.find(({ id }) => id === obstacle.itemNo)!)
    case 'materials':
      return UIManager.openWin(WinType.ShortTipsWin, { materials: obstacle.short })
    default:
      return toast(missingBuilding(obstacle))
  }
}

function missingBuilding({ reason, kind, have, need }: Extract<UpgradeObstacle, { kind: number }>) {
  const { buildUpMake, buildCountLv, buildCountLack } = CommonText.Building
  const name = buildData.getBuildingDescConf(kind)?.name ?? ''
  if (reason === 'buildingLevel') return buildCountLv.format(name, need)
  return have === 0 ? buildUpMake.format(name) : buildCountLack.format(name, need)
}

function offerMoney({ id, num }: Need) {
  const jumpcallback = () => UIManager.closeWin(WinType.BuildingWin)
  if (id === GOLD_ITEM_ID) UIManager.openWin(WinType.ShortTipsWin, { materials: [{ id, num }] })
  else UIManager.openWin(WinType.LackTipsWin, { type: id, count: num, jumpcallback })
}
