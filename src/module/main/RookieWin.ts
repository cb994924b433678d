/** The bubble that explains the newcomer's bonus. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import type { Point } from '../../engine/index.ts'
import { arrangeNow } from '../../gui/index.ts'
import { UI_RookieWin } from '../../ui/Main/UI_RookieWin.ts'
import { mainData } from './mainData.ts'

/**
 * Types the window's parameter as a point, then fills the bubble from the current bonus and places
 * it relative to that point. Text comes first, then layout, then position, and the pop animation
 * last.
 */
declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** Where its button is on the screen, y counted from the top. */
    [WinType.RookieWin]: Point
  }
}

const OFFSET = { x: -36, y: 56 }

export class RookieWin extends BaseWindow<WinType.RookieWin, UI_RookieWin> {
  protected override doInitRes() {
    this.initRes(UI_RookieWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_RookieWin.create()
  }

  protected override doShown() {
    const { contentPane: view, params: point } = this
    const bonus = mainData.getCurRookieBuff()
    // The part before the & is the content, the next one the limit; without an & the limit is
    // emptied.
    if (bonus) [view.m_txtContent.text, view.m_txtLimit.text = ''] = bonus.tips.split('&')
    arrangeNow()
    // A button at (100, 200) gives the global point (64, 256), which is then converted for the
    // group.
    const { x, y } = view.toLocal({ x: point.x + OFFSET.x, y: point.y + OFFSET.y })
    Object.assign(view.m_group, { x, y })
    view.m_pop.play()
  }
}
