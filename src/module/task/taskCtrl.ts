/** Asks the server for the tasks, claims their rewards and applies its pushes. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask, hear } from '../../core/ask.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { askFirstLoad } from '../main/firstLoads.ts'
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

  init() {
    NetManger.addMsgListener(SCProtos.TaskChange, this.replyTaskChange, this)
    NetManger.addMsgListener(SCProtos.TaskList, this.replyTaskData, this)
    hear(SCProtos.TaskDailyReward, { accepted: () => EventManager.sendEvent(EventType.TaskAdReward) })
    NetManger.addMsgListener(SCProtos.TaskUpdateMain, this.replyTaskMainUpdate, this)
    NetManger.addMsgListener(SCProtos.TaskUpdateDaily, this.replyTaskDailyUpdate, this)
    NetManger.addMsgListener(SCProtos.TimeLimitTaskUpdate, this.replyTaskTimeLimitUpdate, this)
    EventManager.regEvent(EventType.AccessGame, this.onLogin, this)
    EventManager.regEvent(EventType.BuildStateChange, this.onSiteChange, this)
    // Land tells nothing else when it is begun.
    EventManager.regEvent(EventType.ConstructingNumChange, this.onSiteChange, this)
    this._checking = false
  }

  onLogin() {
    this.queryTimeLimitTask()
    this.queryTaskList(() => {
      // The page was closed before the chapter's story had ended, or before the answer to the claim that opened it.
      if (LocalData.user.untoldChapter === taskData.mainPart) this.announceChapter()
    })
  }

  /** The lists come unasked with the player's data. */
  reload() {
    this.queryTimeLimitTask(() => EventManager.sendEvent(EventType.TaskTimeLimitUpdate))
  }

  queryTaskList(done?: () => void) {
    askFirstLoad('tasks', CSProtos.TaskList, lists => {
      this.takeLists(lists)
      done?.()
    })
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
    // The server may pay although the page is closed by then: the chapter is announced at the next login.
    rememberUntold(taskData.getTaskPartCfg(taskData.mainPart)?.next_part ?? 0)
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
    this.takeLists(lists)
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

  queryTimeLimitTask(done?: () => void) {
    const accepted = ({ timetask, ranOut }: Proto.Timetask.G2C_TimetaskData) => {
      this.restoreHelp({ ...NONE, ...timetask }, ranOut)
      done?.()
    }
    ask(CSProtos.TimeLimitTaskData, {}, { accepted })
  }

  /** The task counts as rewarded until the server says otherwise. */
  onTimeLimitTaskReward(_taskId: number, done?: (ok: boolean) => void) {
    const task = taskData.timeLimitTask
    if (!task || task.taskStatus === TaskState.rewarded) return done?.(false)
    // The record may be dismissed or replaced before the answer.
    const { taskId, taskTime, taskStatus } = task
    const findHeld = () => {
      const held = taskData.timeLimitTask
      return held?.taskId === taskId && held.taskTime === taskTime ? held : undefined
    }
    const settle = (isPaid: boolean) => {
      const held = findHeld()
      if (held) held.taskStatus = isPaid ? TaskState.rewarded : taskStatus
      taskData.updateTimeLimitRedPoint()
      done?.(isPaid)
    }
    const accepted = () => {
      remember(NONE)
      settle(true)
    }
    const refused = () => {
      settle(false)
      this.reload()
    }
    // What can be claimed never runs out: if it is gone, it was paid.
    const renewed = () => settle(!findHeld())
    task.taskStatus = TaskState.rewarded
    ask(CSProtos.TimeLimitTaskDraw, {}, { accepted, refused, renewed })
  }

  /** The player has seen that it has failed or is rewarded, and is not told again at the next login. */
  dismissEndedHelpTask() {
    const task = taskData.timeLimitTask
    if (!task?.taskId || taskData.timeLimitTaskActive) return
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

  onSiteChange() {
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

  private takeLists(lists: Proto.Task.G2C_TaskList) {
    taskData.setData(lists)
    taskData.updateRedPoint()
  }

  /** A task that the device remembers and that the server has seen run out did so while the player was away. */
  private restoreHelp(received: HelpTask, ranOut: HelpTask | null) {
    const { id, award } = LocalData.user.timeLimitTask
    const isKnown = !ranOut || (ranOut.taskId === id && ranOut.taskAward === award)
    const hasRunOut = received.taskId === 0 && id !== 0 && isKnown
    remember(received)
    hold(hasRunOut ? { ...received, taskId: id, taskAward: award } : received)
    if (hasRunOut) mainData.addAutoOpenWin(WinType.TaskTimeLimitWin)
  }
}

type Claim = (typeof CSProtos)['TaskMainReward' | 'TaskDailyReward' | 'TaskPartReward']

function claim(id: Claim, request: { taskNo?: number }, done: (ok: boolean) => void) {
  const isPaid = paymentOf(request.taskNo)
  ask(id, request, { accepted: () => done(true), refused: () => done(false), renewed: () => done(isPaid()) })
}

/** Answers whether the lists that are held then show what is claimed now as paid: a task, or else the chapter. */
function paymentOf(taskNo?: number) {
  const { mainPart } = taskData
  if (taskNo === undefined) return () => taskData.mainPart !== mainPart
  return () => taskData.getTask(taskNo)?.status === TaskState.rewarded
}

function replaceList(kind: TaskType, tasks: Proto.Task.TaskData[]) {
  taskData.clearTask(kind)
  taskData.setTaskList(tasks)
  taskData.resetRedPoint()
  EventManager.sendEvent(EventType.TaskUpdate, tasks)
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
