/** Asks before one more place in a building's queue is paid for. */

import { UNLOCK_SLOT_ITEM_ID } from '../../../rules/items.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UI_BuildingUnlockProductSlotWin } from '../../ui/Building/UI_BuildingUnlockProductSlotWin.ts'
import { mainData } from '../main/mainData.ts'
import { BuildingCtrl } from './BuildingCtrl.ts'
import { BuildingData } from './BuildingData.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.UnlockProductSlotWin]: { costNums: number; buildId: number }
  }
}

export class BuildingUnlockProductSlotWin extends BaseWindow<
  WinType.UnlockProductSlotWin,
  UI_BuildingUnlockProductSlotWin
> {
  protected override doInitRes() {
    this.initRes(UI_BuildingUnlockProductSlotWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_BuildingUnlockProductSlotWin.create()
    this.addBlackBg()
    this.contentPane.m_canelBtn.onTap = () => this.hide()
    this.contentPane.m_sureBtn.onTap = singleTap(this, () => {
      BuildingCtrl.UnlockProductSlot(this.params.buildId)
      this.hide()
    })
  }

  protected override doShown() {
    const { m_cosNums, m_costIcon, m_held } = this.contentPane
    const itemNo = BuildingData.getSlotPrice(this.params.buildId)?.id ?? UNLOCK_SLOT_ITEM_ID
    m_cosNums.text = String(this.params.costNums)
    m_costIcon.url = mainData.getItemIcon(itemNo) ?? ''
    m_held.setValues({ name: mainData.getItemConf(itemNo)?.name ?? '', count: mainData.getMyItemCount(itemNo) })
  }
}
