/** Covers the game while the network service tries the connection again. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_ReconnectMask } from '../../ui/Common/UI_ReconnectMask.ts'

export class ReconnectMask extends BaseWindow<WinType.ReconnectMask, UI_ReconnectMask> {
  protected override doInitRes() {
    this.initRes(UI_ReconnectMask.URL, { widgets: false })
  }

  protected override doInit() {
    this.contentPane = UI_ReconnectMask.create()
    this.addBlackBg()
  }

  protected override doShown() {
    // Started at each showing and not in `doInit`, because `doHide` stops it: a mask shown a
    // second time would otherwise stand still.
    this.contentPane.m_turn.play({ times: -1 })
  }

  protected override doHide() {
    // The animation has no end of its own here, so hiding has to stop it.
    this.contentPane.m_turn.stop()
  }
}
