/** The bar over a construction. It runs on frame time, and takes the server's whenever it comes into view. */
import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { buildCtrl } from '../../build/buildCtrl.ts'
import { buildData } from '../../build/buildData.ts'
import { jobLength } from '../jobLength.ts'
import { WorkBarUI } from './WorkBarUI.ts'

const LAST_MOMENT = 0.1
/** The clock counts whole seconds; any further apart, and frames were missed, as in the background. */
const GREATEST_DRIFT = 2

export class BuildProgressUI extends WorkBarUI {
  private countdown = 0
  private total = 1

  protected override _onLoad() {
    super._onLoad()
    EventManager.regEvent(EventType.BuildAccelerate, buildId => buildId === this.params && this.readClock(), this)
  }

  protected override _onEnable() {
    this.readClock()
  }

  protected override _update(seconds: number) {
    if (this.countdown <= 0) return
    if (Math.abs(this.secondsLeft() + 1 - this.countdown) > GREATEST_DRIFT) this.readClock()
    this.countdown = Math.max(this.countdown - seconds, 0)
    this.show(this.countdown, this.total)
    if (this.countdown === 0) buildCtrl.getBuildObject(this.params)?.updateState()
  }

  private secondsLeft() {
    const work = buildData.getBuildQueue(this.params)
    return work ? Math.max(work.endTime - TimeManager.serverTime, 0) : 0
  }

  private readClock() {
    const left = this.secondsLeft()
    this.countdown = left > 0 ? left + 1 : LAST_MOMENT
    if (left > 0) this.total = jobLength(buildData.getBuildQueue(this.params)!)
  }
}
