/** Asks the server for the tasks, claims their rewards and applies its pushes. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { HelpTaskRequests } from './ctrl/HelpTaskRequests.ts'
import { taskData } from './taskData.ts'
import { TaskState, TaskType } from './taskDefine.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.TaskUpdate]: Proto.Task.TaskData[] | undefined
  }
}

type Claimed = (ok: boolean, taskNo: number) => void

/** Many buildings can change their state in one frame; one check serves them all. */
const CHECK_DELAY = 0.1

class TaskController extends HelpTaskRequests {
  private _checking = false

  init() {
    NetManger.addMsgListener(SCProtos.TaskChange, this.replyTaskChange, this)
    NetManger.addMsgListener(SCProtos.TaskList, this.replyTaskData, this)
    NetManger.addMsgListener(SCProtos.TaskDailyReward, this.replyDailyReward, this)
    NetManger.addMsgListener(SCProtos.TaskUpdateMain, this.replyTaskMainUpdate, this)
    NetManger.addMsgListener(SCProtos.TaskUpdateDaily, this.replyTaskDailyUpdate, this)
    NetManger.addMsgListener(SCProtos.TimeLimitTaskUpdate, this.replyTaskTimeLimitUpdate, this)
    EventManager.regEvent(EventType.AccessGame, this.onLogin, this)
    EventManager.regEvent(EventType.ReconnectLogin, this.onReconnect, this)
    EventManager.regEvent(EventType.BuildStateChange, this.onBuildStateChange, this)
    this._checking = false
  }

  onLogin() {
    this.queryTimeLimitTask()
    this.queryTaskList(
      () => EventManager.sendEvent(EventType.GameDataLoadFinish),
      () => mainCtrl.failFirstLoad(),
    )
  }

  /** The lists come unasked with the player's data. */
  onReconnect() {
    this.queryTimeLimitTask()
  }

  queryTaskList(done?: () => void, failed?: () => void) {
    const take = (reply: Proto.Task.G2C_TaskList) => {
      if (reply.errorCode) return failed?.()
      taskData.setData(reply)
      taskData.updateRedPoint()
      done?.()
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

export const taskCtrl = new TaskController()
