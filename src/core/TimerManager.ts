/** Runs tasks that count frames or seconds, from one tick a frame. A callback can be scheduled once for each target. */
import { Log } from './Log.ts'
import { hasEnded } from './timers/hasEnded.ts'
import type { TimerTask } from './timers/TaskQueue.ts'
import { TaskQueue } from './timers/TaskQueue.ts'

/** Called on its target, with the seconds since its previous call. */
type TimerCallback<Target> = (this: NoInfer<Target>, seconds: number) => void

const FOREVER = Number.MAX_SAFE_INTEGER

class Timers {
  private readonly frameTasks = new TaskQueue()
  private readonly timedTasks = new TaskQueue()

  init() {
    this.frameTasks.clear()
    this.timedTasks.clear()
  }

  /** One tick. What is scheduled during it waits for the next; no task fires twice to catch up. */
  doUpdate(seconds: number) {
    this.frameTasks.commit()
    this.timedTasks.commit()
    this.frameTasks.run(seconds, 1)
    this.timedTasks.run(seconds, seconds)
  }

  scheduleByFrame<T extends object>(callback: TimerCallback<T>, target: T, repeat = 1, interval = 1, delay = 0) {
    this.schedule(this.frameTasks, { callback, target, repeat, interval, delay })
  }

  scheduleOnceByFrame<T extends object>(callback: TimerCallback<T>, target: T, delay = 0) {
    this.scheduleByFrame(callback, target, 1, 1, delay)
  }

  scheduleForverByFrame<T extends object>(callback: TimerCallback<T>, target: T, interval = 1, delay = 0) {
    this.scheduleByFrame(callback, target, FOREVER, interval, delay)
  }

  scheduleByTime<T extends object>(callback: TimerCallback<T>, target: T, repeat = 1, interval = 1, delay = 0) {
    this.schedule(this.timedTasks, { callback, target, repeat, interval, delay })
  }

  scheduleOnce<T extends object>(callback: TimerCallback<T>, target: T, delay = 0) {
    this.scheduleByTime(callback, target, 1, 0, delay)
  }

  scheduleForver<T extends object>(callback: TimerCallback<T>, target: T, interval = 1, delay = 0) {
    this.scheduleByTime(callback, target, FOREVER, interval, delay)
  }

  /** Cancels the target's task with this callback, or all its tasks. */
  unscheduleForTarget<T extends object>(target: T, callback?: TimerCallback<T>) {
    for (const task of this.find(target, callback)) task.isValid = false
  }

  private schedule(queue: TaskQueue, plan: Omit<TimerTask, 'isValid' | 'callInterval'>) {
    const { callback, target } = plan
    if (!callback || !target) Log.e('回调不能为空', callback, target)
    else if (this.find(target, callback).length > 0) Log.e('不能重复注册定时回调')
    else if (!hasEnded(target)) queue.add({ ...plan, isValid: true, callInterval: 0 })
  }

  private find(target: object, callback: unknown) {
    return [...this.frameTasks.find(target, callback), ...this.timedTasks.find(target, callback)]
  }
}

export const TimerManager = new Timers()
