/** A reward beside the view that pays it: it floats away after a claim, or stays as a preview. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { arrangeNow, placeBeside, ValueTween, type View } from '../../gui/index.ts'
import { UI_TaskFloatWin } from '../../ui/Task/UI_TaskFloatWin.ts'
import { showInCells } from './showInCells.ts'
import type { Amounts } from './taskDefine.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `horizontal` shows small entries in place of item cells. */
    [WinType.TaskFloat]: { target: View; reward: Amounts; horizontal?: boolean; float?: boolean }
  }
}

const RISE = 100

export class taskFloatWin extends BaseWindow<WinType.TaskFloat, UI_TaskFloatWin> {
  protected override doInitRes() {
    this.initRes(UI_TaskFloatWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_TaskFloatWin.create()
    this.contentPane.m_list_small.renderItem = (index, entry) => {
      const { id, num } = this.params.reward[index]
      entry.m_imgIcon.itemId = id
      entry.m_txtNum.text = `${num}`
    }
  }

  protected override doShown() {
    const { reward, horizontal, float } = this.params
    const content = this.contentPane
    // Who claims one task after the other need not wait for it.
    this.touchable = !float
    content.m_dir.selectedPage = horizontal ? 'row' : 'cells'
    if (horizontal) content.m_list_small.numItems = reward.length
    else showInCells(content.m_list_big, reward)
    content.visible = false
    TimerManager.scheduleOnce(() => this.place(), this, 0.01)
  }

  protected override doHide() {
    ValueTween.stop(this.contentPane)
  }

  private place() {
    const { target, float } = this.params
    if (target.destroyed) return this.hide(true)
    this.contentPane.visible = true
    if (float) this.floatUp(target)
    else placeBeside(this.contentPane, target, 'above')
  }

  private floatUp(target: View) {
    const content = this.contentPane
    arrangeNow()
    const { x, y, width, height } = target.rectIn(this)
    content.x = x + (width - content.width) / 2
    ValueTween.start(content, {
      from: 0,
      to: 1,
      seconds: 1,
      onStep: time => (content.y = y + height - RISE * (1 - (1 - time) ** 3)),
      onEnd: () => this.hide(true),
    })
  }
}
