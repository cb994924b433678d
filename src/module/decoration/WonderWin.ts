/** The wonders that the village has not built yet. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { UI_WonderWin } from '../../ui/Decoration/UI_WonderWin.ts'
import { DecorationData } from './DecorationData.ts'
import { OrnamentStage } from './OrnamentStage.ts'

/**
 * Shows the wonders whose kind the village lacks, on an OrnamentStage without a choose callback,
 * as there is no price or reward to fill in. The view has to exist before the stage, which binds
 * its taps to it in the constructor; doShown then fills the stage anew at each showing.
 */
export class WonderWin extends BaseWindow<WinType.WonderWin, UI_WonderWin> {
  private stage!: OrnamentStage

  protected override doInitRes() {
    this.initRes(UI_WonderWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_WonderWin.create()
    this.addBlackBg()
    this.contentPane.m_btnBack.onTap = () => this.hide()
    this.stage = new OrnamentStage(this.contentPane, { leave: () => this.hide(true) })
  }

  protected override doShown() {
    const wonders = DecorationData.getAllWonderDatas()
    // Coming back keeps the wonder chosen before, if it is still unbuilt.
    this.stage.fill(wonders, this.comesBack ? undefined : (this.params?.buildId ?? 0))
    const offers = wonders.map(row => row.rechargeid)
    ReportsManager.reportWinOpen(this.winType, this.params?.autoOpen, offers)
    // Hiding comes last, after the report, so an opening with no wonder left is counted too.
    if (wonders.length === 0) this.hide()
  }
}
