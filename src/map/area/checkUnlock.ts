/** Whether the player can pay this price for land. If not, the player is told the first thing that is short. */

import { reclaimObstacle } from '../../../rules/area.ts'
import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import type { AreaCostRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { ownStanding } from '../../module/building/ctrl/ownStanding.ts'
import { toast } from '../../module/common/toast.ts'
import { AreaLimitCode } from './areaDefine.ts'

export function checkUnlock(price: AreaCostRow): boolean {
  const standing = ownStanding()
  const obstacle = reclaimObstacle(price, standing)
  if (obstacle === AreaLimitCode.levelLimit) {
    toast(CommonText.Tips.lvLimit.format(price.level))
  } else if (obstacle === AreaLimitCode.goldLimit) {
    UIManager.openWin(WinType.ShortTipsWin, { materials: [{ id: GOLD_ITEM_ID, num: price.cost }] })
  } else if (obstacle === AreaLimitCode.humanLimit) {
    UIManager.openWin(WinType.LackPeopleWin)
  }
  return obstacle === AreaLimitCode.none
}
