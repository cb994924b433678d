/** Keeps touches away between two steps of the tutorial. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_GuideMask } from '../../ui/Guide/UI_GuideMask.ts'
import { GuideCtrl } from './GuideCtrl.ts'

export class GuideMask extends BaseWindow<WinType.GuideMask, UI_GuideMask> {
  protected override doInitRes() {
    this.initRes(UI_GuideMask.URL, { widgets: false })
  }

  protected override doInit() {
    this.contentPane = UI_GuideMask.create()
    this.contentPane.m_btn.onTap = () => GuideCtrl.remind()
    this.contentPane.m_skipBtn.onTap = () => GuideCtrl.skip()
  }
}
