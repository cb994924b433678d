/** Names a running job, counts its time down, and lists the ways to finish it early. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { endSeries } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { arrangeNow } from '../../gui/index.ts'
import { UI_AccelerateNWin } from '../../ui/Accelerate/UI_AccelerateNWin.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { AccelerateData } from './AccelerateData.ts'
import { type AccelerateOption, AccelerateType, type TargetIds } from './AccelerateDefine.ts'
import { type Target, targetOf } from './speedUp.ts'

const ROWS_A_STEP = 3
/** Seconds by which the clock of a slow phone may have fallen behind the server's. */
const CLOCK_LAG = 10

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
    m_listItem.renderItem = (index, row) => row.setData(this.options[index], this.ids)
    m_listItem.onScroll = () => this.showMoreMark()
    m_next.onTap = () => m_listItem.scrollByLines(ROWS_A_STEP, true)
    m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    const { m_ctrlState, m_txtName, m_loaderIcon, m_listItem } = this.contentPane
    this.target = targetOf(this.params.type, this.ids)
    const { kind, name = '', icon = '', changesOn } = this.target
    for (const event of [...changesOn, EventType.ItemChange]) EventManager.regEvent(event, this.doRefresh, this)
    AccelerateData.accelerateType = kind
    m_ctrlState.selectedIndex = kind === AccelerateType.Area ? AccelerateType.Building : kind
    m_txtName.text = name
    m_loaderIcon.url = icon
    if (!this.comesBack) m_listItem.scrollTo(0)
    this.doRefresh()
  }

  protected override doRefresh() {
    const before = this.target
    this.target = targetOf(this.params.type, this.ids)
    const { endTime, jobs = 0 } = this.target
    AccelerateData.accelerateEndTime = endTime
    if (endTime <= TimeManager.serverTime || jobs < (before.jobs ?? 0)) return this.leave()
    // A job that was paid to its end must not go on counting, and offering to be paid.
    if (endTime < before.endTime && endTime - TimeManager.serverTime <= CLOCK_LAG)
      mainCtrl.requestSystemTime(() => this.isShowing && this.doRefresh())
    this.showOptions(endTime)
  }

  protected override doHide() {
    AccelerateData.accelerateType = AccelerateType.None
  }

  /** The job is over. Who has paid with one item after the other taps on for a moment. */
  private leave() {
    endSeries()
    this.hide()
  }

  private get ids(): TargetIds {
    const { buildID, trainId, mapId, orderId, areaID } = this.params
    return { buildID, trainId, mapId, orderId, areaID }
  }

  private showOptions(endTime: number) {
    const { m_listItem, m_txtTime } = this.contentPane
    this.options = AccelerateData.getAccelerateDatas(this.params.type, endTime)
    m_listItem.numItems = this.options.length
    TimeManager.countdown(m_txtTime, this, endTime, 1, undefined, () => this.leave())
    arrangeNow()
    this.showMoreMark()
  }

  private showMoreMark() {
    this.contentPane.m_next.visible = !this.contentPane.m_listItem.atEnd
  }
}
