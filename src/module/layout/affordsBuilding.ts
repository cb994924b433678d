/** Whether the player can pay for a new building. If not, the way to the first thing that is missing opens. */
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { toast } from '../common/toast.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { missingCosts } from './missingCosts.ts'

export function affordsBuilding(firstRow: BuildingRow) {
  const missing = missingCosts(firstRow.id)
  if (missing.length === 0) return true
  const first = missing.find(({ id, plan }) => plan || id === DIAMOND_ITEM_ID || id === GOLD_ITEM_ID)
  const materials = (first ? [first] : missing).map(({ id, num }) => ({ id, num }))
  if (first?.plan) leadToPlan(first.plan.get_way.find(Boolean))
  else if (first?.id !== DIAMOND_ITEM_ID) UIManager.openWin(WinType.ShortTipsWin, { materials })
  else UIManager.openWin(WinType.LackTipsWin, { type: first.id, count: first.num, jumpcallback: () => {} })
  return false
}

function leadToPlan(way?: number) {
  if (way) jumptoCtrl.jumpToByJumpID(way)
  else toast(CommonText.Building.lackPlan)
}
