/** Asks the server for the tasks, claims their rewards and applies its pushes. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { taskData } from './taskData.ts'
import { TaskState, TaskType } from './taskDefine.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.TaskUpdate]: Proto.Task.TaskData[] | undefined
  }
}

type HelpTask = Proto.Timetask.Timetask

const NONE: HelpTask = { taskId: 0, taskAward: 0, taskStatus: 0, taskValue: 0, taskTime: 0 }

type Claimed = (ok: boolean, taskNo: number) => void

/** Many buildings can change their state in one frame; one check serves them all. */
const CHECK_DELAY = 0.1

class TaskController {
  private _checking = false
  /** Meanwhile the help task only counts as rewarded: the server may still refuse. */
  private isClaimingHelp = false

  init() {
    NetManger.addMsgListener(SCProtos.TaskChange, this.replyTaskChange, this)
    NetManger.addMsgListener(SCProtos.TaskList, this.replyTaskData, this)
    NetManger.addMsgListener(SCProtos.TaskDailyReward, this.replyDailyReward, this)
    NetManger.addMsgListener(SCProtos.TaskUpdateMain, this.replyTaskMainUpdate, this)
    NetManger.addMsgListener(SCProtos.TaskUpdateDaily, this.replyTaskDailyUpdate, this)
    NetManger.addMsgListener(SCProtos.TimeLimitTaskUpdate, this.replyTaskTimeLimitUpdate, this)
    EventManager.regEvent(EventType.AccessGame, this.onLogin, this)
    EventManager.regEvent(EventType.BuildStateChange, this.onBuildStateChange, this)
    this._checking = this.isClaimingHelp = false
  }

  onLogin() {
    this.queryTimeLimitTask()
    this.queryTaskList(
      () => EventManager.sendEvent(EventType.GameDataLoadFinish),
      () => mainCtrl.failFirstLoad(),
    )
  }

  /** The lists come unasked with the player's data. */
  reload() {
    this.queryTimeLimitTask()
  }

  queryTaskList(done?: () => void, failed?: () => void) {
    const take = (reply: Proto.Task.G2C_TaskList) => {
      if (reply.errorCode) return failed?.()
      taskData.setData(reply)
      taskData.updateRedPoint()
      done?.()
      // The page was closed before its end.
      if (LocalData.user.untoldChapter === reply.taskPart) this.announceChapter()
    }
    NetManger.send(CSProtos.TaskList, {}, take, () => failed?.())
  }

  onMainReward(taskNo: number, done?: Claimed) {
    claim(CSProtos.TaskMainReward, { taskNo }, ok => done?.(ok, taskNo))
  }

  onDailyReward(taskNo: number, done?: Claimed) {
    claim(CSProtos.TaskDailyReward, { taskNo }, ok => done?.(ok, taskNo))
  }

  /** Twice the reward; `TaskAdReward` tells of the success. */
  onDailyAdReward(taskNo: number) {
    SdkManager.playRewardAd(CSProtos.TaskDailyReward, { taskNo }, 0)
  }

  onPartReward(done?: (ok: boolean) => void) {
    claim(CSProtos.TaskPartReward, {}, ok => done?.(ok))
  }

  /** Its story follows. */
  announceChapter() {
    if (!taskData.mainPart) return
    rememberUntold(taskData.mainPart)
    mainData.addAutoOpenWin(WinType.TaskMainPassWin)
  }

  onChapterTold() {
    rememberUntold(0)
  }

  replyTaskData(lists: Proto.Task.G2C_TaskList) {
    taskData.setData(lists)
    taskData.updateRedPoint()
    EventManager.sendEvent(EventType.TaskUpdate, undefined)
  }

  replyTaskChange({ taskList }: Proto.Task.G2C_TaskChange) {
    taskData.setTaskList(taskList)
    taskData.updateRedPoint(taskList)
    EventManager.sendEvent(EventType.TaskUpdate, taskList)
  }

  replyTaskMainUpdate({ taskPart, mainTaskList }: Proto.Task.G2C_UpdateTaskPart) {
    taskData.mainPart = taskPart
    replaceList(TaskType.main, mainTaskList)
  }

  replyTaskDailyUpdate({ dailyTaskList }: Proto.Task.G2C_UpdateDailyTask) {
    replaceList(TaskType.daily, dailyTaskList)
  }

  replyDailyReward({ errorCode }: Proto.Task.G2C_GetDailyTaskReward) {
    if (!errorCode) EventManager.sendEvent(EventType.TaskAdReward)
  }

  queryTimeLimitTask(done?: () => void) {
    NetManger.send(CSProtos.TimeLimitTaskData, {}, ({ errorCode, timetask }) => {
      if (errorCode) return
      restore({ ...NONE, ...timetask })
      done?.()
    })
  }

  /** The task counts as rewarded until the server says otherwise. */
  onTimeLimitTaskReward(_taskId: number, done?: (ok: boolean) => void) {
    const task = taskData.timeLimitTask
    if (!task || task.taskStatus === TaskState.rewarded) return done?.(false)
    const before = task.taskStatus
    task.taskStatus = TaskState.rewarded
    this.isClaimingHelp = true
    const settle = (ok: boolean) => {
      this.isClaimingHelp = false
      if (ok) remember(NONE)
      else task.taskStatus = before
      taskData.updateTimeLimitRedPoint()
      done?.(ok)
    }
    NetManger.send(
      CSProtos.TimeLimitTaskDraw,
      {},
      reply => settle(!reply.errorCode),
      () => settle(false),
    )
  }

  /** The player has seen that it has failed or is rewarded, and is not told again at the next login. */
  dismissEndedHelpTask() {
    const task = taskData.timeLimitTask
    if (!task?.taskId || taskData.timeLimitTaskActive || this.isClaimingHelp) return
    task.taskId = 0
    remember(NONE)
    EventManager.sendEvent(EventType.TaskTimeLimitUpdate)
  }

  replyTaskTimeLimitUpdate({ timetask }: Proto.Timetask.G2C_TimetaskUpdate) {
    const pushed = { ...NONE, ...timetask }
    const held = taskData.timeLimitTask
    if (pushed.taskId !== 0) hold(pushed)
    else if (held && held.taskStatus !== TaskState.rewarded) {
      held.taskTime = 0
      taskData.updateTimeLimitRedPoint()
    }
    remember(pushed)
    EventManager.sendEvent(EventType.TaskTimeLimitUpdate)
  }

  onBuildStateChange() {
    if (this._checking) return
    this._checking = true
    // A new function each time: the last check's task counts until the next tick, and would refuse this one.
    TimerManager.scheduleOnce(() => this.doCheckTask(), this, CHECK_DELAY)
  }

  doCheckTask() {
    this._checking = false
    const isDoing = taskData.getTaskList(TaskType.main).some(task => taskData.getTaskState(task) === TaskState.doing)
    if (isDoing) EventManager.sendEvent(EventType.TaskUpdate, undefined)
  }
}

type Claim = (typeof CSProtos)['TaskMainReward' | 'TaskDailyReward' | 'TaskPartReward']

function claim(id: Claim, request: { taskNo?: number }, done: (ok: boolean) => void) {
  NetManger.send(
    id,
    request,
    reply => done(!reply.errorCode),
    () => done(false),
  )
}

function replaceList(kind: TaskType, tasks: Proto.Task.TaskData[]) {
  taskData.clearTask(kind)
  taskData.setTaskList(tasks)
  taskData.resetRedPoint()
  EventManager.sendEvent(EventType.TaskUpdate, tasks)
}

/** A task that the device remembers and the server no longer has ran out while the player was away. */
function restore(received: HelpTask) {
  const { id, award } = LocalData.user.timeLimitTask
  const hasRunOut = received.taskId === 0 && id !== 0
  remember(received)
  hold(hasRunOut ? { ...received, taskId: id, taskAward: award } : received)
  if (hasRunOut) mainData.addAutoOpenWin(WinType.TaskTimeLimitWin)
}

function hold(task: HelpTask) {
  taskData.timeLimitTask = { ...task, taskStatus: task.taskStatus + 1 }
}

function remember({ taskId, taskAward }: HelpTask) {
  const { id, award } = LocalData.user.timeLimitTask
  if (id === taskId && award === taskAward) return
  LocalData.user.timeLimitTask = { id: taskId, award: taskAward }
  LocalData.saveUser()
}

function rememberUntold(chapter: number) {
  LocalData.user.untoldChapter = chapter
  LocalData.saveUser()
}

export const taskCtrl = new TaskController()
