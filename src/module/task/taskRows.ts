/** The rows of the task window: those of the chapter, those of the day, and what both have in common. */
import { BaseComp } from '../../core/BaseComp.ts'
import { RedPointType, WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { endSeries, singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_TaskItem } from '../../ui/Task/UI_TaskItem.ts'
import { UI_TaskMainItem } from '../../ui/Task/UI_TaskMainItem.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { taskCtrl } from './taskCtrl.ts'
import { taskData } from './taskData.ts'
import { type Amounts, TaskState } from './taskDefine.ts'

export class taskMainItem extends BaseComp(UI_TaskMainItem) {
  private readonly row = new TaskRow(this, {
    claim: (taskNo, done) => taskCtrl.onMainReward(taskNo, done),
    formatCount: count => formatNumber(count, true, false),
  })

  protected override doInit() {
    this.m_btnSure.onTap = singleTap(this, () => this.row.press())
  }

  init(taskNo: number) {
    const { name, progress } = this.row.show(taskNo)
    this.m_name.text = name
    this.m_pregress1.text = this.m_pregress2.text = progress
  }
}

export class taskDailyItem extends BaseComp(UI_TaskItem) {
  private readonly row = new TaskRow(this, {
    claim: (taskNo, done) => taskCtrl.onDailyReward(taskNo, done),
    formatCount: count => formatNumber(count),
  })

  get tID() {
    return this.row.taskNo
  }

  protected override doInit() {
    this.m_btnSure.onTap = singleTap(this, () => this.row.press())
  }

  updateItem(taskNo: number) {
    const { name, progress } = this.row.show(taskNo)
    this.m_txtName.text = name
    this.m_txtProgress.text = progress
    this.m_imgIcon.url = taskData.getTaskIcon(taskNo) ?? ''
  }
}

interface Kind {
  claim(taskNo: number, done: (ok: boolean) => void): void
  formatCount(count: number): string
}

/** State, progress, reward, and what the button does. */
class TaskRow {
  taskNo = 0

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
    if (state === TaskState.finished) m_btnSure.m_beat.play({ times: -1 })
    else m_btnSure.m_beat.stop(true)
    m_progress.max = row.params[1]
    m_progress.value = task.taskValue
    m_completeTips.setValues({ name: row.tips })
    m_redPoint.initRedPoint(RedPointType.Task, taskNo)
    this.showReward(row.reward)
    return { name: row.tips, progress: `${task.taskValue}/${row.params[1]}` }
  }

  press() {
    const [task, row] = [taskData.getTask(this.taskNo), taskData.getTaskCfg(this.taskNo)]
    if (!task || !row) return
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
    this.kind.claim(this.taskNo, ok => {
      if (!ok) return
      SoundManager.play('Tips', 'reward')
      // By now another task stands here. If it can't be claimed, its button leads away, and who taps on must not press it.
      if (taskData.getTask(this.taskNo)?.status !== TaskState.finished) endSeries()
      UIManager.closeWinAlone(WinType.TaskFloat)
      if (view.shown) UIManager.openWin(WinType.TaskFloat, { target: view, reward, horizontal: true, float: true })
    })
  }
}
