/** Leads the player to where a condition of an upgrade can be met. */
import { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { jumptoCtrl } from '../../jumpto/jumptoCtrl.ts'
import { mainData } from '../../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID, JumpType } from '../../main/mainDefine.ts'
import { BuildingData } from '../BuildingData.ts'
import type { UpCondition } from './UpCondition.ts'

export function meetCondition({ building, level, itemNo }: UpCondition, buildId: number) {
  if (itemNo !== undefined) return offerGoods(itemNo, buildId)
  UIManager.closeWin(WinType.BuildingWin)
  if (building === undefined) UIManager.openWin(WinType.Buildmake)
  else if (level === undefined) jumptoCtrl.jumpToByType(JumpType.MakeBuild, building)
  else if (!jumptoCtrl.jumpToByType(JumpType.FocusConstructBuild, building, false)) {
    jumptoCtrl.jumpToByType(JumpType.BuildUpgrade, building, false)
  }
}

/** Gold is offered alone, the materials together. */
function offerGoods(itemNo: number, buildId: number) {
  const price = BuildingData.getCostCfgByBuildId(buildId)?.cost ?? []
  const short = price.filter(({ id, num }) => num > mainData.getMyItemCount(id))
  const isOffered = (id: number) =>
    itemNo === GOLD_ITEM_ID ? id === GOLD_ITEM_ID : id !== GOLD_ITEM_ID && id !== DIAMOND_ITEM_ID
  const materials = short.filter(({ id }) => isOffered(id)).map(({ id, num }) => ({ id, num }))
  if (materials.length > 0) UIManager.openWin(WinType.ShortTipsWin, { materials })
}
