/** The line above the queue: what the first job does, its workers, and its countdown. */
import { CommonText } from '../../../core/CommonText.ts'
import { TextManager } from '../../../core/TextManager.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { ProductQueueType } from '../../../map/build/buildDefine.ts'
import { jobLength } from '../../../map/ui/jobLength.ts'
import { BuildingData } from '../BuildingData.ts'
import type { BuildingProduceComp } from '../BuildingProduceComp.ts'

/**
 * Shows what the queue's first job does, or a hint if there is none. `draw` copies the job's
 * status to `panel.curState`, which the cells and taps of the queue read, then stops the old timer
 * and starts a new one only for a running job. Each tick works out the time left afresh from the
 * server's clock, so missed ticks add no error.
 */
export class QueueHead {
  constructor(private readonly panel: BuildingProduceComp) {}

  draw() {
    const { panel } = this
    const job = panel.jobs.at(0)
    const product = job && BuildingData.getProduceConf(job.productNo)
    const isRunning = job?.status === ProductQueueType.producing
    const { dragHint, underWork, making } = CommonText.Product
    panel.m_produce.selectedIndex = panel.curState = job?.status ?? 0
    panel.m_idleHint.text = buildData.getBuildQueue(panel.buildId) ? underWork : dragHint
    panel.m_making.text = making.format(product?.name ?? '')
    panel.m_humanNum.text = TextManager.formatNumber(isRunning && product ? product.human : 0)
    // Has to come before the branches below, or the countdown of an earlier job would go on
    // writing over a waiting or idle line.
    TimerManager.unscheduleForTarget(panel, this.tick)
    if (isRunning) {
      this.tick()
      TimerManager.scheduleForver(this.tick, panel)
    } else if (job?.status === ProductQueueType.lineup) this.showTime(product?.time ?? 0, 0)
    else this.showTime(0, 1)
  }

  /**
   * An arrow function in a field keeps `this` and stays the same reference, which lets `draw`
   * unschedule what it scheduled.
   */
  private readonly tick = () => {
    const job = this.panel.jobs.at(0)
    if (!job) return
    const left = Math.max(job.endTime - TimeManager.serverTime, 0)
    // A job of 60 seconds with 15 left gives 1 - 15 / 60 = 0.75. A length of 0 is replaced by 1 to
    // avoid dividing by zero.
    this.showTime(left, 1 - left / (jobLength(job) || 1))
  }

  private showTime(seconds: number, done: number) {
    const { m_time, m_progress } = this.panel
    this.panel._time = seconds
    m_time.text = seconds > 0 ? TextManager.getTimeStr(seconds) : CommonText.Building.second.format(0)
    m_progress.value = done * m_progress.max
    m_progress.title = ''
  }
}
