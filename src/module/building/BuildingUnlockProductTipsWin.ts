/** Tells why a product is still locked, and leads to the building's upgrade. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_BuildingUnlockProductTipsWin } from '../../ui/Building/UI_BuildingUnlockProductTipsWin.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `tips` is empty when it is the player's level that is too low. */
    [WinType.BuildingUnlockProductTipsWin]: { productName: string; tips: string; buildId: number }
  }
}

export class BuildingUnlockProductTipsWin extends BaseWindow<
  WinType.BuildingUnlockProductTipsWin,
  UI_BuildingUnlockProductTipsWin
> {
  protected override doInitRes() {
    this.initRes(UI_BuildingUnlockProductTipsWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_BuildingUnlockProductTipsWin.create()
    this.addBlackBg()
    this.contentPane.m_laterBtn.onTap = () => this.hide()
    this.contentPane.m_upgradeBtn.onTap = () => {
      EventManager.sendEvent(EventType.ChangeToBuildingUp)
      this.hide()
    }
  }

  protected override doShown() {
    const { m_productName, m_tips, m_byLevel } = this.contentPane
    m_productName.text = this.params.productName
    m_tips.text = this.params.tips
    m_tips.visible = !!this.params.tips
    m_byLevel.visible = !this.params.tips
  }
}
