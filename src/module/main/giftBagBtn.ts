/** The button of the timed gift packs: it counts down to the end of the first, and goes with the last. */
import { BaseComp } from '../../core/BaseComp.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UI_GiftBagBtn } from '../../ui/Main/UI_GiftBagBtn.ts'
import { GiftBagData } from '../giftBag/GiftBagData.ts'

export class giftBagBtn extends BaseComp(UI_GiftBagBtn) {
  checkGiftBag() {
    this.visible = GiftBagData.haveGiftBag()
    TimeManager.countdown(this.m_time, this, GiftBagData.getMinBagTime(), 1, undefined, () => this.checkGiftBag())
  }

  /** Its timer ends whenever anything around it is hidden, as for a photograph. */
  protected override doShown() {
    this.checkGiftBag()
  }
}
