/** The part of the task controller that keeps the help task in step with the server. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CSProtos } from '../../../../proto/generated/ProtoDefine.ts'
import { EventType, WinType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { LocalData } from '../../../core/LocalData.ts'
import { NetManger } from '../../../core/NetManger.ts'
import { mainData } from '../../main/mainData.ts'
import { taskData } from '../taskData.ts'
import { TaskState } from '../taskDefine.ts'

type HelpTask = Proto.Timetask.Timetask

const NONE: HelpTask = { taskId: 0, taskAward: 0, taskStatus: 0, taskValue: 0, taskTime: 0 }

export class HelpTaskRequests {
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
    // A second tap would take "rewarded" for the status to go back to.
    if (!task || task.taskStatus === TaskState.rewarded) return done?.(false)
    const before = task.taskStatus
    task.taskStatus = TaskState.rewarded
    const settle = (ok: boolean) => {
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
