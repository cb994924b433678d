/** Asks for the queues again one second after the earliest running job should have ended. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import { ProductQueueType } from '../../../map/build/buildDefine.ts'

const SECONDS_BETWEEN_POLLS = 1
const SECONDS_AFTER_FAILURE = 5

export class QueuePoll {
  private hasJustAsked = false

  constructor(private readonly ask: () => void) {}

  stop() {
    TimerManager.unscheduleForTarget(this)
  }

  watch(jobs: readonly Proto.Building.ProductQueueData[]) {
    this.stop()
    const ends = jobs.filter(job => job.status === ProductQueueType.producing).map(job => job.endTime)
    if (ends.length === 0) {
      this.hasJustAsked = false
      return
    }
    const due = Math.min(...ends) + 1
    // While the server's clock is behind ours, each reply is overdue as it comes.
    TimerManager.scheduleForver(() => this.tick(due), this, 1, this.hasJustAsked ? SECONDS_BETWEEN_POLLS : 0)
  }

  /** Without it, one lost reply would leave a job at 0 seconds until the player does something. */
  retry() {
    this.stop()
    TimerManager.scheduleOnce(this.ask, this, SECONDS_AFTER_FAILURE)
  }

  private tick(due: number) {
    this.hasJustAsked = due <= TimeManager.serverTime
    if (!this.hasJustAsked) return
    this.stop()
    this.ask()
  }
}
