/** Names a running job, counts its time down, and lists the ways to finish it early. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { arrangeNow } from '../../gui/index.ts'
import { UI_AccelerateNWin } from '../../ui/Accelerate/UI_AccelerateNWin.ts'
import type { AccelerateAdRow } from './AccelerateAdRow.ts'
import { AccelerateData } from './AccelerateData.ts'
import { type AccelerateOption, AccelerateType, type TargetIds } from './AccelerateDefine.ts'
import type { AccelerateNItem } from './AccelerateNItem.ts'
import { type Target, targetOf } from './targetOf.ts'

const ROWS_A_STEP = 3

export class AccelerateNWin extends BaseWindow<WinType.AccelerateNWin, UI_AccelerateNWin> {
  private options: AccelerateOption[] = []
  /** As it was seen last. */
  private target!: Target

  protected override doInitRes() {
    this.initRes(UI_AccelerateNWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_AccelerateNWin.create()
    this.addBlackBg()
    const { m_listItem, m_next, m_btnClose } = this.contentPane
    m_listItem.renderItem = (index, row) => (row as AccelerateNItem).setData(this.options[index], this.ids)
    m_listItem.onScroll = () => this.showMoreMark()
    m_next.onTap = () => m_listItem.scrollByLines(ROWS_A_STEP, true)
    m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    const { m_ctrlState, m_txtName, m_loaderIcon, m_listItem } = this.contentPane
    this.target = targetOf(this.params.type, this.ids)
    const { kind, name = '', icon = '', changesOn } = this.target
    for (const event of [...changesOn, EventType.ItemChange, EventType.ReconnectLogin])
      EventManager.regEvent(event, this.refresh, this)
    AccelerateData.accelerateType = kind
    m_ctrlState.selectedIndex = kind === AccelerateType.Area ? AccelerateType.Building : kind
    m_txtName.text = name
    m_loaderIcon.url = icon
    m_listItem.scrollTo(0)
    this.refresh()
  }

  protected override doHide() {
    AccelerateData.accelerateType = AccelerateType.None
  }

  private get ids(): TargetIds {
    const { buildID, trainId, mapId, orderId, areaID } = this.params
    return { buildID, trainId, mapId, orderId, areaID }
  }

  private refresh() {
    const { type } = this.params
    const before = this.target
    this.target = targetOf(type, this.ids)
    const { endTime, jobs = 0 } = this.target
    AccelerateData.accelerateEndTime = endTime
    if (endTime <= TimeManager.serverTime || jobs < (before.jobs ?? 0)) return this.hide()

    const { m_listItem, m_txtTime, m_adRow } = this.contentPane
    const adRow = m_adRow as AccelerateAdRow
    this.options = AccelerateData.getAccelerateDatas(type, endTime)
    m_listItem.numItems = this.options.length
    adRow.setData({ type, endTime, item: null }, this.ids)
    TimeManager.countdown(m_txtTime, this, endTime, 1, undefined, () => this.hide())
    arrangeNow()
    this.showMoreMark()
  }

  private showMoreMark() {
    this.contentPane.m_next.visible = !this.contentPane.m_listItem.atEnd
  }
}
