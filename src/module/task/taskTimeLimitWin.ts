/** The villager who asks for help: the task, its deadline and its reward, and the way to the work. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { peopleData } from '../../map/people/peopleData.ts'
import type { UI_TaskTimeLimitItem } from '../../ui/Task/UI_TaskTimeLimitItem.ts'
import { UI_TaskTimeLimitWin } from '../../ui/Task/UI_TaskTimeLimitWin.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { taskCtrl } from './taskCtrl.ts'
import { taskData } from './taskData.ts'
import { type Amounts, TaskState, TaskTimeLimitType } from './taskDefine.ts'

export class taskTimeLimitWin extends BaseWindow<WinType.TaskTimeLimitWin, UI_TaskTimeLimitWin> {
  private _taskId = 0
  private reward: Amounts = []

  protected override doInitRes() {
    this.initRes(UI_TaskTimeLimitWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_TaskTimeLimitWin.create()
    this.addBlackBg()
    const { m_btnClose, m_list, m_jump, m_productItem } = this.contentPane
    m_btnClose.onTap = () => this.hide()
    m_list.renderItem = (index, cell) => this.renderItem(index, cell)
    m_jump.onTap = m_productItem.onTap = singleTap(this, () => this.onBtnJump())
  }

  protected override doShown() {
    if (!taskData.timeLimitTaskValid) return this.hide(true)
    EventManager.regEvent(EventType.TaskTimeLimitUpdate, this.onUpdateTask, this)
    this.updateTask()
    taskData.clearTimeLimitTrigger()
  }

  protected override doRefresh() {
    this.updateTask()
  }

  protected override doHide() {
    EventManager.unregEvent(EventType.TaskTimeLimitUpdate, this)
    taskCtrl.dismissEndedHelpTask()
    mapMgr.slides.recoverMapScale()
  }

  onUpdateTask() {
    this.updateTask()
  }

  updateTask() {
    const task = taskData.timeLimitTask
    const row = task?.taskId ? taskData.getTimeLimitTaskCfg(task.taskId) : undefined
    if (!task || !row) return this.hide(true)
    const view = this.contentPane
    const hasFailed = taskData.timeLimitTaskFail
    const isOpen = task.taskStatus === TaskState.unfinished
    const showsProduct = row.type === TaskTimeLimitType.product && task.taskStatus !== TaskState.finished && !hasFailed
    const progress = `${task.taskValue}/${row.params[1]}`
    this.showRequest(task)
    view.m_desc.text = hasFailed ? row.faileddialogue : isOpen ? row.taskdialogue : row.thanksdialogue
    view.m_name.text = showsProduct ? row.tips : `${row.tips}（${progress}）`
    view.m_state.selectedIndex = task.taskStatus - 1
    view.m_type.selectedPage = hasFailed ? 'failed' : showsProduct ? 'product' : 'other'
    view.m_productItem.m_count.text = progress
    view.m_jump.title = isOpen ? CommonText.Task.help : CommonText.Task.takeThanks
    TimeManager.countdown(view.m_countdown, this, task.taskTime, 1, undefined, () => this.updateTask())
  }

  renderItem(index: number, cell: UI_TaskTimeLimitItem) {
    const { id, num } = this.reward[index]
    cell.m_count.text = formatNumber(num, true, false)
    cell.m_name.text = mainData.getItemConf(id)?.name ?? ''
    cell.m_icon.url = mainData.getItemIcon(id) ?? ''
  }

  onBtnJump() {
    if (this.contentPane.m_state.selectedPage !== 'open') return this.claim()
    this.hide()
    jumptoCtrl.jumpToByJumpID(taskData.getTimeLimitTaskCfg(this._taskId)?.jumpID ?? 0)
  }

  /** At every update: the next task may come while the window still shows the last. */
  private showRequest({ taskId, taskAward }: { taskId: number; taskAward: number }) {
    const { m_photo, m_list, m_productItem } = this.contentPane
    this._taskId = taskId
    this.reward = taskData.getTimeLimitRewardCfg(taskAward)?.reward ?? []
    m_photo.url = peopleData.getHalfPhoto(taskData.timeLimitTaskPeople) ?? ''
    m_list.numItems = this.reward.length
    m_productItem.icon = taskData.getTimeLimitTaskIcon(taskId) ?? ''
  }

  private claim() {
    const { reward } = this
    taskCtrl.onTimeLimitTaskReward(this._taskId, ok => {
      if (!ok) return
      this.hide(true)
      UIManager.openWin(WinType.RewardTips, reward)
    })
  }
}
