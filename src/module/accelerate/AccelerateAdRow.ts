/** Speeding up for an advertisement. It says beforehand what a tap will cost, or why it won't work. */

import { SECONDS_PER_AD_SETTING } from '../../../rules/speedUp.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UI_AccelerateAdRow } from '../../ui/Accelerate/UI_AccelerateAdRow.ts'
import { singleTap } from '../common/singleTap.ts'
import { mainData } from '../main/mainData.ts'
import { AD_TICKET_ITEM_ID } from '../main/mainDefine.ts'
import { type AccelerateChoice, type AccelerateOption, type TargetIds, UseType } from './AccelerateDefine.ts'
import { speedUp } from './speedUp.ts'
import { targetOf } from './targetOf.ts'

export class AccelerateAdRow extends BaseComp(UI_AccelerateAdRow) {
  private choice?: AccelerateChoice

  setData(itemData: AccelerateOption, ids: TargetIds) {
    this.choice = { itemData, ids }
    this.refresh()
  }

  protected override doInit() {
    this.m_btnAd.onTap = singleTap(() => this.choice && speedUp(this.choice, UseType.AD))
  }

  /** A view is counted only after the job has changed, and no event tells of it, nor of a new day. */
  protected override doShown() {
    TimerManager.scheduleForver(this.refresh, this, 0.25)
  }

  private refresh() {
    if (!this.choice) return
    const { adType } = targetOf(this.choice.itemData.type, this.choice.ids)
    const { count } = SdkManager.getAdCount(adType)
    const payment = SdkManager.adPayment()
    const seconds = mainData.getGlobalConf(SECONDS_PER_AD_SETTING)?.param2[0] ?? 0
    const { price, usedUp, timesLeft } = CommonText.Ad
    const isUsedUp = !SdkManager.canWatchAd(adType)
    this.m_offer.selectedPage = isUsedUp ? 'usedUp' : payment
    this.m_saving.setValues({ time: TextManager.getTimeStr(seconds) })
    this.m_tickets.text = String(mainData.getMyItemCount(AD_TICKET_ITEM_ID))
    if (isUsedUp) this.m_note.text = usedUp
    else this.m_note.text = price[payment] + (payment === 'none' ? '' : `\n${timesLeft.format(count)}`)
  }
}
