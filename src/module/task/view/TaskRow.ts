/** What the rows of the chapter and of the day have in common: state, progress, reward, and what the button does. */
import { RedPointType, WinType } from '../../../core/Define.ts'
import { SoundManager } from '../../../core/SoundManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import type { UI_TaskItem } from '../../../ui/Task/UI_TaskItem.ts'
import type { UI_TaskMainItem } from '../../../ui/Task/UI_TaskMainItem.ts'
import type { ItemRedPoint } from '../../common/ItemRedPoint.ts'
import { jumptoCtrl } from '../../jumpto/jumptoCtrl.ts'
import { mainData } from '../../main/mainData.ts'
import { taskData } from '../taskData.ts'
import { type Amounts, TaskState } from '../taskDefine.ts'

interface Kind {
  claim(taskNo: number, done: (ok: boolean) => void): void
  formatCount(count: number): string
}

export class TaskRow {
  taskNo = 0
  /** Outlasts a refill: the push that sorts the rows anew comes before the reply. */
  private isClaiming = false

  constructor(
    private readonly view: UI_TaskMainItem | UI_TaskItem,
    private readonly kind: Kind,
  ) {}

  /** Returns the two texts that each kind of row puts in its own places. */
  show(taskNo: number) {
    this.taskNo = taskNo
    const [task, row] = [taskData.getTask(taskNo), taskData.getTaskCfg(taskNo)]
    if (!task || !row) return { name: '', progress: '' }
    const { m_state, m_btnSure, m_progress, m_completeTips, m_redPoint } = this.view
    const state = taskData.getTaskState(task)
    m_state.selectedIndex = m_btnSure.m_state.selectedIndex = state - 1
    m_btnSure.touchable = true
    if (state === TaskState.finished) m_btnSure.m_beat.play({ times: -1 })
    else m_btnSure.m_beat.stop(true)
    m_progress.max = row.params[1]
    m_progress.value = task.taskValue
    m_completeTips.setValues({ name: row.tips })
    const badge = m_redPoint as ItemRedPoint
    badge.initRedPoint(RedPointType.Task, taskNo)
    this.showReward(row.reward)
    return { name: row.tips, progress: `${task.taskValue}/${row.params[1]}` }
  }

  press() {
    const [task, row] = [taskData.getTask(this.taskNo), taskData.getTaskCfg(this.taskNo)]
    if (!task || !row || this.isClaiming) return
    const state = taskData.getTaskState(task)
    if (state === TaskState.finished) return this.claim(row.reward)
    if (state === TaskState.rewarded) return
    UIManager.closeWin(WinType.Task)
    jumptoCtrl.jumpToByJumpID(state === TaskState.doing ? row.jump2 : row.jumpID)
  }

  private showReward(reward: Amounts) {
    this.view.m_listReward.renderItem = (index, cell) => {
      cell.m_imgIcon.url = mainData.getItemIcon(reward[index].id) ?? ''
      cell.m_txtNum.text = this.kind.formatCount(reward[index].num)
    }
    this.view.m_listReward.numItems = reward.length
  }

  private claim(reward: Amounts) {
    const { view } = this
    this.isClaiming = true
    view.m_btnSure.touchable = false
    this.kind.claim(this.taskNo, ok => {
      this.isClaiming = false
      view.m_btnSure.touchable = true
      if (!ok) return
      SoundManager.play('Tips', 'reward')
      if (view.shown) UIManager.openWin(WinType.TaskFloat, { target: view, reward, horizontal: true, float: true })
    })
  }
}
