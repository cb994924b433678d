/** Whether main house, workers and the kind's limit allow one more building. If not, the player is told why. */

import { openingLevel } from '../../../rules/building.ts'
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { BUILD_NO_MAINHOUSE } from '../../map/build/buildDefine.ts'
import { toast } from '../common/toast.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { JumpType } from '../main/mainDefine.ts'
import { buildmakeData } from './buildmakeData.ts'

/**
 * Takes the first objection that `objectionTo` finds, shows it as a toast and refuses; without one
 * it returns true and shows nothing. A locked kind also sends the player to the upgrade of the
 * main house.
 */
export function mayBuild(firstRow: BuildingRow) {
  const msg = objectionTo(firstRow)
  if (msg) toast(msg)
  if (buildmakeData.isInLock(firstRow.building)) jumptoCtrl.jumpToByType(JumpType.BuildUpgrade, BUILD_NO_MAINHOUSE)
  return !msg
}

/**
 * The lock is tested first, so the message agrees with the jump in `mayBuild`. A row that needs 5
 * workers with 3 free is refused before its limit is looked at.
 */
function objectionTo(row: BuildingRow) {
  if (buildmakeData.isInLock(row.building)) return CommonText.Building.lvLimit.format(openingLevel(row))
  if (row.human > 0 && mainData.getCanUseHuman() < row.human) return CommonText.Tips.humanNum.format(row.human)
  return buildmakeData.isAtLimit(row.building) ? CommonText.Tips.numMax : undefined
}
