/** The timer tasks of one kind, by target. New tasks wait and cancelled ones are only marked, so a run is never upset. */
import { Log } from '../Log.ts'

export class TaskQueue {
  private readonly committed = new Map<object, TimerTask[]>()
  private readonly pending: TimerTask[] = []

  add(task: TimerTask) {
    this.pending.push(task)
  }

  /** The target's tasks that are not cancelled: those with the callback, or all. */
  find(target: object, callback?: unknown) {
    const matches = (task: TimerTask) =>
      task.target === target && task.isValid && (!callback || task.callback === callback)
    return [...(this.committed.get(target)?.filter(matches) ?? []), ...this.pending.filter(matches)]
  }

  /** Safe inside a run, which is where a logout happens. */
  clear() {
    for (const tasks of this.committed.values()) for (const task of tasks) task.isValid = false
    this.committed.clear()
    this.pending.length = 0
  }

  /** Drops the cancelled tasks and takes in the new ones. */
  commit() {
    this.committed.forEach(dropCancelled)
    for (const task of this.pending) {
      const tasks = this.committed.get(task.target) ?? []
      this.committed.set(task.target, tasks)
      if (task.isValid) tasks.push(task)
    }
    this.pending.length = 0
  }

  /** `step` is what this tick takes off the waiting times: one frame, or its seconds. */
  run(seconds: number, step: number) {
    for (const tasks of this.committed.values()) {
      for (let index = tasks.length - 1; index >= 0; index--) {
        const task = tasks[index]
        if (!task?.isValid) continue
        if (task.repeat <= 0) tasks.splice(index, 1)
        else advance(task, seconds, step)
      }
    }
  }
}

function dropCancelled(tasks: TimerTask[], target: object, committed: Map<object, TimerTask[]>) {
  for (let index = tasks.length - 1; index >= 0; index--) if (!tasks[index].isValid) tasks.splice(index, 1)
  if (tasks.length === 0) committed.delete(target)
}

function advance(task: TimerTask, seconds: number, step: number) {
  task.callInterval += seconds
  if (task.delay > 0) {
    task.delay -= step
    return
  }
  task.repeat--
  task.delay = task.interval - step
  try {
    task.callback.call(task.target, task.callInterval)
  } catch (error) {
    Log.e(error)
  }
  task.callInterval = 0
}

/** One scheduled callback. Its waiting times count frames or seconds, as the queue that holds it does. */
export interface TimerTask {
  callback(seconds: number): void
  readonly target: object
  /** Calls still to make. */
  repeat: number
  readonly interval: number
  /** What is left to wait before the next call. */
  delay: number
  /** False once cancelled. */
  isValid: boolean
  /** Seconds since the previous call. */
  callInterval: number
}
