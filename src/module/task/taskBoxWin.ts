/** Offers the reward of a daily task as it is, or doubled for an advertisement. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { arrangeNow } from '../../gui/index.ts'
import { UI_TaskGetBoxWin } from '../../ui/Task/UI_TaskGetBoxWin.ts'
import { showInCells } from './showInCells.ts'
import { taskCtrl } from './taskCtrl.ts'
import { taskData } from './taskData.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** The task's number. */
    [WinType.TaskBox]: number | undefined
  }
}

export class taskBoxWin extends BaseWindow<WinType.TaskBox, UI_TaskGetBoxWin> {
  protected override doInitRes() {
    this.initRes(UI_TaskGetBoxWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_TaskGetBoxWin.create()
    this.addBlackBg()
    this.contentPane.m_sure.onTap = singleTap(this, () => this.onBtnSure())
    this.contentPane.m_btnAds.onTap = singleTap(this, () => this.onBtnAds())
  }

  protected override doShown() {
    if (!this.params) return
    EventManager.regEvent(EventType.TaskAdReward, this.onAdsReward, this)
    this.contentPane.m_state.selectedPage = 'open'
    showInCells(this.contentPane.m_listReward, taskData.getTaskCfg(this.params)?.reward ?? [])
    this.placeDoubleMark()
    SoundManager.play('Tips', 'reward')
  }

  onBtnSure() {
    if (!this.params || this.contentPane.m_state.selectedPage === 'doubled') return this.hide()
    taskCtrl.onDailyReward(this.params, ok => {
      if (ok) this.hide()
    })
  }

  onBtnAds() {
    if (this.params) taskCtrl.onDailyAdReward(this.params)
  }

  onAdsReward() {
    this.contentPane.m_state.selectedPage = 'doubled'
  }

  private placeDoubleMark() {
    const { m_listReward, m_double } = this.contentPane
    arrangeNow()
    const last = m_listReward.itemAt(m_listReward.numItems - 1)?.rectIn(this.contentPane)
    if (!last) return
    m_double.x = last.x + last.width
    m_double.y = last.y + last.height - m_double.height
  }
}
