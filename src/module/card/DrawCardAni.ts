/** Somebody knocks at the village gate: the moment before a result. It ends by itself. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UI_DrawCardAni } from '../../ui/Card/UI_DrawCardAni.ts'
import { DRAW_SPINE_PATH } from './cardDefine.ts'
import { playOnce, stopEffects } from './playOnce.ts'

export class DrawCardAni extends BaseWindow<WinType.DrawCardAni, UI_DrawCardAni> {
  override enableBlankClose = false

  protected override doInitRes() {
    this.initRes(UI_DrawCardAni.URL)
  }

  protected override doInit() {
    this.contentPane = UI_DrawCardAni.create()
  }

  protected override doShown() {
    SoundManager.play('Card', 'gate')
    playOnce(this, this.contentPane.m_spineNode, `${DRAW_SPINE_PATH}ck`, () => this.hide(true), 'ck')
  }

  protected override doHide() {
    stopEffects(this.contentPane.m_spineNode)
  }
}
