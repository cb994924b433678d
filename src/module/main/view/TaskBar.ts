/** The bar with the next main task at the lower left of the main screen. It leads to the task, or claims its reward. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { WinType } from '../../../core/Define.ts'
import { SoundManager } from '../../../core/SoundManager.ts'
import { once, singleTap } from '../../../core/singleTap.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { initLoader3D } from '../../../core/utils/initLoader3D.ts'
import type { UI_LBComp } from '../../../ui/Main/UI_LBComp.ts'
import { jumptoCtrl } from '../../jumpto/jumptoCtrl.ts'
import { taskCtrl } from '../../task/taskCtrl.ts'
import { taskData } from '../../task/taskData.ts'
import { TaskState, TaskTab, TaskType } from '../../task/taskDefine.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum, SPINE_TASK_LIGHT_PATH } from '../mainDefine.ts'
import { opens } from './FunctionButtons.ts'

/** In place of a task's number: all are claimed, and the chapter's own reward waits. */
const CHAPTER_DONE = -1

/**
 * What fillBar needs, whether a task or a finished chapter is shown. `share` is the filled part of
 * the bar, with 1 for full.
 */
interface Shown {
  id: number
  state: TaskState
  above: string
  detail: string
  share: number
}

export class TaskBar {
  private _taskId?: number

  constructor(private readonly view: UI_LBComp) {
    initLoader3D(view.m_taskAni, SPINE_TASK_LIGHT_PATH, undefined, { center: true })
    view.m_task.onTap = opens(FuncEnum.Task)
    // It lies where windows have their buttons: the end of a double tap there must not claim a task.
    view.m_task_bg.onTap = singleTap(view.m_task_bg, () => {
      SoundManager.play('All', 'btn', 'click')
      this.onBtnMainTask()
    })
  }

  _taskChange() {
    const { m_task, m_task_info, m_taskAni } = this.view
    // Only the first task after sorting counts. With an empty list, or a claimed first task and no
    // mainPart, the bar keeps its old contents and its old _taskId.
    const [task] = taskData.sortTask(taskData.getTaskList(TaskType.main))
    if (task && task.status !== TaskState.rewarded) this.fillBar(describeTask(task))
    else if (task && taskData.mainPart) this.fillBar(describeChapter())
    // Must follow fillBar, which sets _taskId: a waiting chapter reward lights the bar although
    // the task itself is rewarded, not finished.
    if (task) m_taskAni.visible = task.status === TaskState.finished || this._taskId === CHAPTER_DONE
    // Follows m_task, so the visibility of that button has to be up to date before this runs.
    m_task_info.visible = m_task.visible && !!task && !!taskData.mainPart && mainData.isFuncUnlock(FuncEnum.Task)
  }

  /**
   * Acts on the task that the bar shows, which need not be the first of the list by now. Before
   * the first fill there is no id, and the tap does nothing.
   */
  private onBtnMainTask() {
    if (this._taskId === CHAPTER_DONE) return UIManager.openWin(WinType.Task, { tab: TaskTab.main })
    const task = this._taskId === undefined ? undefined : taskData.getTask(this._taskId)
    const row = task && taskData.getTaskCfg(task.taskNo)
    if (!task || !row) return
    // Asked anew, since the task may have moved on after the bar was drawn. Unfinished and doing
    // lead to different places, by jumpID and jump2 of the row.
    const state = taskData.getTaskState(task)
    if (state === TaskState.finished) once(this, () => taskCtrl.onMainReward(task.taskNo, showReward))
    else if (state === TaskState.unfinished) jumptoCtrl.jumpToByJumpID(row.jumpID)
    else if (state === TaskState.doing) jumptoCtrl.jumpToByJumpID(row.jump2)
  }

  private fillBar({ id, state, above, detail, share }: Shown) {
    const { m_task_name, m_task_detail, m_task_progress, m_task_state } = this.view
    // Readers of showingTaskID get CHAPTER_DONE too, so they must be ready for -1.
    this._taskId = mainData.showingTaskID = id
    m_task_state.selectedIndex = state - 1
    m_task_name.text = above
    m_task_detail.text = detail
    m_task_progress.value = share * m_task_progress.max
  }
}

/**
 * Opens nothing after a failed claim, or when the number has no row.
 */
function showReward(success: boolean, taskNo: number) {
  const row = success && taskData.getTaskCfg(taskNo)
  if (row) UIManager.openWin(WinType.RewardTips, row.reward)
}

const chapterName = () => taskData.getTaskPartCfg(taskData.mainPart)?.part_name ?? ''

function describeTask(task: Proto.Task.TaskData): Shown {
  const row = taskData.getTaskCfg(task.taskNo)
  const goal = row?.params[1] ?? 1
  const detail = `${row?.short_desc}:${task.taskValue}/${goal}`
  // Capped, so that 7 of 5 fills the bar to 1 and no further, while the text still reads 7/5. The
  // goal is 1 when the row or its second parameter is missing.
  const share = Math.min(1, task.taskValue / goal)
  return { id: task.taskNo, state: taskData.getTaskState(task), above: chapterName(), detail, share }
}

/**
 * The chapter's name moves down to the detail line here, because the line above says that the
 * chapter is done.
 */
function describeChapter(): Shown {
  const above = CommonText.Task.chapterDone
  return { id: CHAPTER_DONE, state: TaskState.finished, above, detail: chapterName(), share: 1 }
}
