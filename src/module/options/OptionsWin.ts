/** The settings: three pages, each of which fills itself whenever it is shown. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_OptionsWin } from '../../ui/Options/UI_OptionsWin.ts'
import { OptionsPage } from './OptionsDefine.ts'

/**
 * Opens on the info page whenever it is shown, and turns to another through changePage. The values
 * of OptionsPage are used as indexes of m_page, so the order of the pages in the view must match
 * the enum.
 */
export class OptionsWin extends BaseWindow<WinType.Options, UI_OptionsWin> {
  protected override doInitRes() {
    this.initRes(UI_OptionsWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_OptionsWin.create()
    this.addBlackBg()
    this.contentPane.m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    this.changePage(OptionsPage.Info)
  }

  changePage(page: OptionsPage) {
    this.contentPane.m_page.selectedIndex = page
  }
}
