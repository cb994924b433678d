/** The player's tasks as the server has sent them, in the order and the state in which they are shown. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { nextTaskRefresh, TaskGoal } from '../../../rules/task.ts'
import type { TaskRow } from '../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { areaData } from '../../map/area/areaData.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BuildingData } from '../building/BuildingData.ts'
import { TaskIconPath, TaskState, type TaskTab, TaskTimeLimitType, TaskType } from './taskDefine.ts'

type Task = Proto.Task.TaskData

const SHOWN_ORDER = [TaskState.finished, TaskState.unfinished, TaskState.rewarded]

class TaskModel {
  /** The chapter; 0 for none. */
  mainPart = 0
  /** The chapter has been announced, and the task window has yet to play the entry of its rows. */
  newPart = false
  /** What the task window last showed, for the guide. */
  taskTab?: TaskTab
  taskShowingMainIds: number[] = []
  taskShowingDailyIds: number[] = []
  /** The `People` row of the villager who asks. */
  timeLimitTaskPeople = 1
  private helpTask?: Proto.Timetask.Timetask
  /** The task is new, or has a new deadline, and its window has not been shown since. */
  private _taskTimeLimitTrigger = false
  private readonly _tasks = new Map<number, Task[]>()

  init() {
    this.mainPart = 0
    this.newPart = false
    this.taskTab = undefined
    this.helpTask = undefined
    this._taskTimeLimitTrigger = false
    this._tasks.clear()
    this.taskShowingMainIds = []
    this.taskShowingDailyIds = []
  }

  /** When the daily tasks begin anew. */
  get refreshTime() {
    return nextTaskRefresh(TimeManager.serverTime, TimeManager.timeZone)
  }

  /** Raises nothing: follow it with `updateRedPoint`. */
  setData({
    dailyTaskList,
    mainTaskList,
    taskPart,
  }: Pick<Proto.Task.G2C_TaskList, 'dailyTaskList' | 'mainTaskList' | 'taskPart'>) {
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

  getTaskCfg(taskNo: number) {
    return ConfigManager.getConfigByKey('Task', taskNo)
  }

  getTaskCfgIds() {
    return Object.values(ConfigManager.getConfig('Task') ?? {}).map(row => row.id)
  }

  getTaskIcon(taskNo: number) {
    return picture(this.getTaskCfg(taskNo)?.icon)
  }

  getTaskPartCfg(part: number) {
    return ConfigManager.getConfigByKey('TaskPart', part)
  }

  getTaskPartTitle(part: number) {
    return picture(this.getTaskPartCfg(part)?.name_source)
  }

  getTaskPartBg(part: number) {
    return picture(this.getTaskPartCfg(part)?.image_source)
  }

  getTimeLimitTaskCfg(taskId: number) {
    return ConfigManager.getConfigByKey('Helptaskcontent', taskId)
  }

  getTimeLimitRewardCfg(award: number) {
    return ConfigManager.getConfigByKey('Dropgroup', award)
  }

  /** Only a task that asks for a product has one. */
  getTimeLimitTaskIcon(taskId: number) {
    const row = this.getTimeLimitTaskCfg(taskId)
    return row?.type === TaskTimeLimitType.product ? BuildingData.getProductIcon(row.params[0]) : undefined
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

const picture = (name?: string) => (name === undefined ? undefined : TaskIconPath + name)

/** Whether the work that a task asks for has begun in the village. */
function isUnderWay({ type, params: [kind, target] }: TaskRow) {
  if (type === TaskGoal.buildings) return buildData.getBuildIDsByBuildingNo(kind).length >= target
  if (type === TaskGoal.buildingLevel)
    return buildData.getBuildIDsByBuildingNo(kind).some(id => buildData.getBuildQueue(id))
  return type === TaskGoal.areas && areaData.getAreaDataIDs().length >= target
}

export const taskData = new TaskModel()
