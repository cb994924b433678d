/** The rewards for what was spent while the activity runs. */
import type { TotalRechargeRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { getTimeStr3 } from '../../core/text/durations.ts'
import { UI_AccumulativeWin } from '../../ui/AccumulativeGift/UI_AccumulativeWin.ts'
import { loginData } from '../login/loginData.ts'
import { accumulativeData } from './accumulativeData.ts'
import { AccumulativeGiftState } from './accumulativeDefine.ts'

/**
 * Shows the activity's time span, the total spent and a list of rewards. Each refresh reads
 * everything anew from `accumulativeData`, and the list draws its items from `rows`, which
 * therefore has to be filled before `numItems` is set. Purchases and new activity data refresh the
 * open window, and the end of this very activity closes it.
 */
declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.AccumulativeGiftWin]: AutoOpen | undefined
  }
}

export class accumulativeGiftWin extends BaseWindow<WinType.AccumulativeGiftWin, UI_AccumulativeWin> {
  private rows: TotalRechargeRow[] = []

  protected override doInitRes() {
    this.initRes(UI_AccumulativeWin.URL)
  }

  protected override doInit() {
    const view = UI_AccumulativeWin.create()
    this.contentPane = view
    view.m_btnBack.onTap = () => this.hide()
    view.m_server.onTap = () => {
      // Blocks further taps until the SDK calls back. `doShown` also lifts the block, so a
      // reopened window has a working button even if no call came.
      view.m_server.touchable = false
      SdkManager.addQQGroup(() => (view.m_server.touchable = true))
    }
    view.m_list.renderItem = (index, item) => item.init(this.rows[index])
  }

  protected override doShown() {
    EventManager.regEvent(EventType.RechargeResult, this.doRefresh, this)
    EventManager.regEvent(EventType.ActivityData, this.doRefresh, this)
    EventManager.regEvent(EventType.ActivityClose, eid => eid === accumulativeData.getActivityId() && this.hide(), this)
    this.doRefresh()
    this.contentPane.m_server.visible = !!loginData.getServerInfoByID(loginData.curServerId)?.qq
    this.contentPane.m_server.touchable = true
    // Has to follow `doRefresh`, because the row is sought in `rows`. A window that comes back
    // keeps its scroll position.
    if (!this.comesBack) this.contentPane.m_list.scrollToItem(this.firstOpenRow())
    ReportsManager.reportWinOpen(this.winType, this.params?.autoOpen)
  }

  /** The activity may be another one than at the last showing. */
  protected override doRefresh() {
    const { m_countdown, m_time, m_total, m_list } = this.contentPane
    const { startTime = 0, endTime = 0 } = accumulativeData.getActivity() ?? {}
    this.rows = accumulativeData.getRewards()
    TimeManager.countdown(m_countdown, this, endTime - 1, 1, getTimeStr3)
    // The end is the first second after the activity. If it ends at midnight, one second less
    // gives the last day on which it runs, not the day after.
    m_time.text = `${dateOf(startTime)}—${dateOf(endTime - 1)}`
    m_total.text = accumulativeData.getTotalRecharge()
    m_list.numItems = this.rows.length
  }

  /** The first that waits, or else the one behind the last that is claimed. */
  private firstOpenRow() {
    const states = this.rows.map(row => accumulativeData.getAccumulativeState(row))
    const waiting = states.indexOf(AccumulativeGiftState.finished)
    if (waiting >= 0) return waiting
    const next = states.lastIndexOf(AccumulativeGiftState.rewarded) + 1
    // When the last row is claimed, the next index equals the length, and the list starts at the
    // top instead.
    return next < states.length ? next : 0
  }
}

/** In the server's zone, whose midnights begin and end the activity. */
function dateOf(time: number) {
  const format = new Intl.DateTimeFormat('zh-CN', { timeZone: TimeManager.timeZone, dateStyle: 'long' })
  // The server's times are in seconds, while `format` takes milliseconds.
  return format.format(time * 1000)
}
