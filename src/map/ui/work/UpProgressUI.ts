/** The bar over an upgrade or a repair. The building notices the end by itself. */
import { TimeManager } from '../../../core/TimeManager.ts'
import { buildData } from '../../build/buildData.ts'
import { jobLength } from '../jobLength.ts'
import { WorkBarUI } from './WorkBarUI.ts'

export class UpProgressUI extends WorkBarUI {
  protected override _update() {
    const work = buildData.getBuildQueue(this.params)
    if (work) this.show(work.endTime - TimeManager.serverTime, jobLength(work))
  }
}
