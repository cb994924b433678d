/** The bars over buildings under work: a time, a filling, and a tap that speeds them up. */

import { jobLength } from '../../../rules/speedUp.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Label, ProgressBar } from '../../engine/index.ts'
import { AccelerateType } from '../../module/accelerate/AccelerateDefine.ts'
import { buildCtrl } from '../build/buildCtrl.ts'
import { buildData } from '../build/buildData.ts'
import { BaseUI } from './BaseUI.ts'

const LAST_MOMENT = 0.1
/** The clock counts whole seconds; any further apart, and frames were missed, as in the background. */
const GREATEST_DRIFT = 2

class WorkBarUI extends BaseUI<number> {
  private bar!: ProgressBar
  private time!: Label
  private shownSeconds?: number

  protected override _onLoad() {
    this.bar = this.child('doing/progress').getComponent(ProgressBar)!
    this.time = this.child('doing/time').getComponent(Label)!
    this.bar.progress = 0
    this.time.text = ''
    this.child('doing').on('click', () => {
      UIManager.openWin(WinType.AccelerateNWin, { type: AccelerateType.Building, buildID: this.params })
    })
  }

  protected show(secondsLeft: number, total: number) {
    this.bar.progress = 1 - secondsLeft / total
    const seconds = Math.max(Math.floor(secondsLeft), 0)
    if (seconds === this.shownSeconds) return
    this.shownSeconds = seconds
    this.time.text = TextManager.getTimeStr(seconds)
  }
}

/** The bar over a construction. It runs on frame time, and takes the server's whenever it comes into view. */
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

/** The bar over an upgrade or a repair. The building notices the end by itself. */
export class UpProgressUI extends WorkBarUI {
  protected override _update() {
    const work = buildData.getBuildQueue(this.params)
    if (work) this.show(work.endTime - TimeManager.serverTime, jobLength(work))
  }
}
