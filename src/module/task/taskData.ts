/** The player's tasks as the server has sent them, in the order and the state in which they are shown. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { nextTaskRefresh, TaskGoal } from '../../../rules/task.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { HelpTask } from './model/HelpTask.ts'
import { isUnderWay } from './model/isUnderWay.ts'
import { TaskState, type TaskTab, TaskType } from './taskDefine.ts'

type Task = Proto.Task.TaskData

const SHOWN_ORDER = [TaskState.finished, TaskState.unfinished, TaskState.rewarded]

class TaskModel extends HelpTask {
  /** The chapter; 0 for none. */
  mainPart = 0
  /** The chapter has been announced, and the task window has yet to play the entry of its rows. */
  newPart = false
  /** What the task window last showed, for the guide. */
  taskTab?: TaskTab
  taskShowingMainIds: number[] = []
  taskShowingDailyIds: number[] = []
  private readonly _tasks = new Map<number, Task[]>()

  override init() {
    super.init()
    this._tasks.clear()
    this.taskShowingMainIds = []
    this.taskShowingDailyIds = []
  }

  /** When the daily tasks begin anew. */
  get refreshTime() {
    return nextTaskRefresh(TimeManager.serverTime, TimeManager.timeZone)
  }

  /** Raises nothing: follow it with `updateRedPoint`. */
  setData({ dailyTaskList, mainTaskList, taskPart }: Omit<Proto.Task.G2C_TaskList, 'errorCode'>) {
    this._tasks.clear()
    this.setTaskList(dailyTaskList)
    this.setTaskList(mainTaskList)
    this.mainPart = taskPart
    this.rebuildRedPoints()
  }

  /** Held records are changed in place, since the views keep them. */
  setTaskList(tasks: Task[]) {
    for (const task of tasks) {
      const row = this.getTaskCfg(task.taskNo)
      if (!row) continue
      const list = this.getTaskList(row.task)
      const held = list.find(each => each.taskNo === task.taskNo)
      if (held) Object.assign(held, task)
      else list.push(task)
      this._tasks.set(row.task, list)
    }
  }

  clearTask(kind: TaskType) {
    this.getTaskList(kind).length = 0
  }

  getTask(taskNo: number) {
    const row = this.getTaskCfg(taskNo)
    return row ? this.getTaskList(row.task).find(task => task.taskNo === taskNo) : undefined
  }

  /** The held list itself. */
  getTaskList(kind: TaskType) {
    return this._tasks.get(kind) ?? []
  }

  /** Without the liveness task. */
  getDailyTask() {
    return this.getTaskList(TaskType.daily).filter(task => !this.isLiveness(task))
  }

  getLivenessTask() {
    return this.getTaskList(TaskType.daily).find(task => this.isLiveness(task))
  }

  getTaskState({ taskNo, status }: Task): TaskState {
    if (status !== TaskState.unfinished) return status
    const row = this.getTaskCfg(taskNo)
    return row && isUnderWay(row) ? TaskState.doing : TaskState.unfinished
  }

  /** In place: what can be claimed first, what has been claimed last. */
  sortTask(tasks: Task[]) {
    const rank = (task: Task) => SHOWN_ORDER.indexOf(task.status)
    const sort = (task: Task) => this.getTaskCfg(task.taskNo)?.sort ?? 0
    return tasks.sort((a, b) => rank(a) - rank(b) || sort(a) - sort(b))
  }

  getRedPoint(tasks: Task[]) {
    return new Map(tasks.map(task => [task.taskNo, task.status === TaskState.finished]))
  }

  updateRedPoint(tasks: Task[] = []) {
    RedPointManager.update(RedPointType.Task, this.getRedPoint(tasks))
  }

  resetRedPoint() {
    this.rebuildRedPoints()
    EventManager.sendEvent(EventType.RedPoint, RedPointType.Task)
  }

  private rebuildRedPoints() {
    RedPointManager.reset(RedPointType.Task)
    for (const kind of [TaskType.daily, TaskType.main]) {
      const tasks = this.getTaskList(kind)
      const numbers = tasks.map(task => task.taskNo)
      RedPointManager.setGroup(RedPointType.Task, kind, numbers)
      RedPointManager.setRedPoint(RedPointType.Task, this.getRedPoint(tasks))
    }
  }

  private isLiveness({ taskNo }: Task) {
    return this.getTaskCfg(taskNo)?.type === TaskGoal.liveness
  }
}

export const taskData = new TaskModel()
