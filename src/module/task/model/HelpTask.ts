/** The part of the task model that holds the help task and its red point. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { RedPointType } from '../../../core/Define.ts'
import { RedPointManager } from '../../../core/RedPointManager.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { TaskState } from '../taskDefine.ts'
import { TaskRows } from './TaskRows.ts'

export class HelpTask extends TaskRows {
  /** The `People` row of the villager who asks. */
  timeLimitTaskPeople = 1
  private helpTask?: Proto.Timetask.Timetask
  /** The task is new, or has a new deadline, and its window has not been shown since. */
  private _taskTimeLimitTrigger = false

  init() {
    this.helpTask = undefined
  }

  /** Its `taskStatus` is a `TaskState`: one more than the server sends. */
  get timeLimitTask() {
    return this.helpTask
  }

  set timeLimitTask(task: Proto.Timetask.Timetask | undefined) {
    if (!this.helpTask || this.helpTask.taskTime !== task?.taskTime) this._taskTimeLimitTrigger = true
    this.helpTask = task
    this.updateTimeLimitRedPoint()
  }

  get timeLimitTaskValid() {
    return (this.helpTask?.taskId ?? 0) > 0
  }

  /** Turns true by the clock alone, without an event. */
  get timeLimitTaskFail() {
    return this.helpTask?.taskStatus === TaskState.unfinished && this.helpTask.taskTime <= TimeManager.serverTime
  }

  get timeLimitTaskActive() {
    return this.timeLimitTaskValid && !this.timeLimitTaskFail && this.helpTask?.taskStatus !== TaskState.rewarded
  }

  clearTimeLimitTrigger() {
    this._taskTimeLimitTrigger = false
    this.updateTimeLimitRedPoint()
  }

  updateTimeLimitRedPoint() {
    const hasNews = this._taskTimeLimitTrigger || this.helpTask?.taskStatus === TaskState.finished
    RedPointManager.update(RedPointType.TimeLimitTask, this.timeLimitTaskActive && hasNews)
  }
}
