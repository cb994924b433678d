/** Shows the player's wonders through a frame, one at a time, with their story and their use. */

import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { Screen } from '../../engine/index.ts'
import { cutHole } from '../../gui/index.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BuildType } from '../../map/build/buildDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { viewPosBelow } from '../../map/mgr/MapSlides.ts'
import { UI_BuildInfoWin } from '../../ui/Buildmake/UI_BuildInfoWin.ts'
import { showSpacedName } from '../common/showSpacedName.ts'
import { mainCtrl } from '../main/mainCtrl.ts'

export class BuildInfoWin extends BaseWindow<WinType.BuildInfoWin, UI_BuildInfoWin> {
  private wonders: number[] = []
  private index = 0

  protected override doInitRes() {
    this.initRes(UI_BuildInfoWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_BuildInfoWin.create()
    const { m_shade, m_hole, m_btnBack, m_next, m_prev } = this.contentPane
    cutHole(m_shade, m_hole)
    m_btnBack.onTap = () => this.hide()
    m_next.onTap = () => this.showWonder(this.index + 1)
    m_prev.onTap = () => this.showWonder(this.index - 1)
  }

  protected override doShown() {
    const wanted = this.comesBack ? this.wonders[this.index] : this.params?.buildID
    this.wonders = buildData.getHasBuildIDsByType(BuildType.Wonder)
    if (this.wonders.length === 0) return this.hide(true)
    Screen.events.on('resize', this.aimAgain, this)
    mainCtrl.changeMainUIShow(false)
    this.contentPane.m_next.visible = this.contentPane.m_prev.visible = this.wonders.length > 1
    this.showWonder(Math.max(this.wonders.indexOf(wanted), 0))
  }

  protected override doHide() {
    Screen.events.off('resize', this.aimAgain, this)
    mapMgr.slides.recoverMapScale()
    mainCtrl.changeMainUIShow(true)
  }

  private aimAgain() {
    this.showWonder(this.index)
  }

  private showWonder(index: number) {
    const view = this.contentPane
    this.index = (index + this.wonders.length) % this.wonders.length
    const wonder = buildCtrl.getBuildObject(this.wonders[this.index])
    if (!wonder) return
    showSpacedName(view.m_nameList, wonder.row.name)
    view.m_desc_top.text = wonder.row.desc
    view.m_desc_bottom.text = wonder.row.profit_desc
    mapMgr.slides.slipMapTo(wonder, null, {
      viewPos: viewPosBelow(view.m_maskimg),
      isScale: true,
      isHideUI: true,
      subjects: () => [buildCtrl.getBuildObject(wonder.buildId)],
    })
  }
}
