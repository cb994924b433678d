/** Shows the items that the quick use has chosen, before they are spent. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UI_AccelerateQuicklyNWin } from '../../ui/Accelerate/UI_AccelerateQuicklyNWin.ts'
import { UI_AccelerateUseNItem } from '../../ui/Accelerate/UI_AccelerateUseNItem.ts'
import { mainData } from '../main/mainData.ts'
import { AccelerateData } from './AccelerateData.ts'
import { UseType } from './AccelerateDefine.ts'
import { speedUp } from './speedUp.ts'

const MOST_COLUMNS = 4

export class AccelerateQuicklyNWin extends BaseWindow<WinType.AccelerateQuicklyNWin, UI_AccelerateQuicklyNWin> {
  private chosen: Proto.Common.Item[] = []

  protected override doInitRes() {
    this.initRes(UI_AccelerateQuicklyNWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_AccelerateQuicklyNWin.create()
    this.addBlackBg()
    const { m_listItem, m_use, m_cancel } = this.contentPane
    m_listItem.renderItem = (index, cell) => cell.setData(this.chosen[index])
    m_cancel.onTap = () => this.hide()
    m_use.onTap = singleTap(this, () => {
      speedUp(this.params, UseType.Item, this.chosen)
      this.hide()
    })
  }

  protected override doShown() {
    const { type, endTime } = this.params.itemData
    if (endTime <= TimeManager.serverTime) return this.hide()
    const { m_listItem, m_txtTime } = this.contentPane
    this.chosen = AccelerateData.getUseItems(type, endTime)
    m_listItem.columns = Math.min(this.chosen.length, MOST_COLUMNS) || 1
    m_listItem.numItems = this.chosen.length
    TimeManager.countdown(m_txtTime, this, endTime, 1, this.showResult.bind(this), () => this.hide())
    // The window below closes when the job is gone.
    EventManager.regEvent(
      EventType.CloseWin,
      ({ winType }) => winType === WinType.AccelerateNWin && this.hide(true),
      this,
    )
  }

  private showResult(secondsLeft: number) {
    const rest = secondsLeft - AccelerateData.getSaving(this.chosen)
    const { restAfter, doneAfter } = CommonText.Accelerate
    this.contentPane.m_txtResult.text = rest > 0 ? restAfter.format(TextManager.getTimeStr(rest)) : doneAfter
    return TextManager.getTimeStr(secondsLeft)
  }
}

/** One kind of item that the quick use would spend. */
export class AccelerateUseNItem extends BaseComp(UI_AccelerateUseNItem) {
  setData({ itemNo, itemNum }: Proto.Common.Item) {
    this.m_loaderIcon.url = mainData.getItemIcon(itemNo) ?? ''
    this.m_txtCount.text = String(itemNum)
  }
}
