/** The tab of the task window that shows the tasks of the day and their chest. */
import { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { UI_TaskDaily } from '../../ui/Task/UI_TaskDaily.ts'
import { taskCtrl } from './taskCtrl.ts'
import { taskData } from './taskData.ts'
import { TaskState } from './taskDefine.ts'

export class DailyTab {
  private _dailyIds: number[] = []

  constructor(private readonly view: UI_TaskDaily) {
    view.m_listTaskEveryday.renderItem = (index, row) => row.updateItem(this._dailyIds[index])
    view.m_liveness.m_btnBox.onTap = singleTap(this, () => this.onBtnBox())
  }

  initEverydayTask() {
    TimeManager.countdown(this.view.m_countdown, this, taskData.refreshTime, 1, undefined, () =>
      this.initEverydayTask(),
    )
    this.updateEverydayTask()
  }

  stopCountdown() {
    TimerManager.unscheduleForTarget(this)
  }

  updateEverydayTask() {
    this._dailyIds = taskData.sortTask(taskData.getDailyTask()).map(task => task.taskNo)
    taskData.taskShowingDailyIds = [...this._dailyIds]
    this.view.m_listTaskEveryday.numItems = this._dailyIds.length
  }

  initLiveness() {
    const { m_barLiveness, m_desc } = this.view.m_liveness
    const row = liveness()?.row
    if (!row) return
    m_barLiveness.max = row.params[1]
    m_barLiveness.m_num.select(`${row.params[1]}`)
    m_desc.text = row.tips
    this.updateLiveness()
  }

  updateLiveness() {
    const { m_state, m_barLiveness, m_btnBox } = this.view.m_liveness
    const task = taskData.getLivenessTask()
    if (!task) return
    m_barLiveness.value = task.taskValue
    m_barLiveness.title = `${task.taskValue}/${m_barLiveness.max}`
    m_state.selectedIndex = m_btnBox.m_state.selectedIndex = task.status - 1
    if (task.status === TaskState.finished) m_btnBox.m_rattle.play({ times: -1 })
    else m_btnBox.m_rattle.stop(true)
  }

  private onBtnBox() {
    const box = this.view.m_liveness.m_btnBox
    const { task, row } = liveness() ?? {}
    if (!task || !row) return
    const { reward } = row
    if (task.status !== TaskState.finished) {
      // One that still floats up from a row would stay as it is.
      UIManager.closeWinAlone(WinType.TaskFloat)
      return UIManager.openWin(WinType.TaskFloat, { target: box, reward })
    }
    taskCtrl.onDailyReward(task.taskNo, ok => {
      if (ok) UIManager.openWin(WinType.RewardTips, reward)
    })
  }
}

function liveness() {
  const task = taskData.getLivenessTask()
  return task && { task, row: taskData.getTaskCfg(task.taskNo) }
}
