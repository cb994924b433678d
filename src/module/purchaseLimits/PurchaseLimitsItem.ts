/** A pack on offer, or the empty hamper of a ladder in which everything is bought. */
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_PurchaseLimitsItem } from '../../ui/PurchaseLimits/UI_PurchaseLimitsItem.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { mallCtrl } from '../mall/mallCtrl.ts'
import { type LadderOffer, PurchaseLimitsData } from './PurchaseLimitsData.ts'

/** Trucks and trains share the cloth of the road. */
const CLOTHS = 6
const HIGHEST_PLACE = 7

/**
 * setData has to come first, since the rewards, the time and the purchase all read the offer that
 * it stores.
 */
export class PurchaseLimitsItem extends BaseComp(UI_PurchaseLimitsItem) {
  private offer!: LadderOffer

  protected override doInit() {
    this.m_btnBuy.onTap = singleTap(this, () => this.buy())
  }

  setData(offer: LadderOffer, tip: CommonItemDesc) {
    const { conf, isDone } = offer
    this.offer = offer
    // Ladders count from 1 and pages from 0: ladder 3 takes page 2, while ladders 6 and 7 both
    // take page 5.
    this.m_ctrlStyle.selectedIndex = Math.min(conf.limit_type, CLOTHS) - 1
    // The last three digits of the id choose the page, up to the highest: 3004 gives 4, and 3009
    // gives 7.
    this.m_ctrlLv.selectedIndex = Math.min(conf.id % 1000, HIGHEST_PLACE)
    this.m_ctrlPrice.selectedPage = isDone ? 'done' : 'price'
    this.m_txtName.text = isDone ? CommonText.Tips.sellOut : conf.name
    this.m_txtRatio.text = conf.value_ratio
    this.m_btnBuy.m_title.setValues({ cost: conf.money })
    this.showRewards(tip)
    this.showTime()
  }

  private showRewards(tip: CommonItemDesc) {
    const { reward } = this.offer.conf
    // Set anew for each offer, because it reads the rewards of the offer it was made for.
    this.m_listItem.renderItem = (index, cell) => {
      const { id, num } = reward[index]
      cell.m_icon.url = mainData.getItemIcon(id) ?? ''
      cell.m_name.text = mainData.getItemConf(id)?.name ?? ''
      cell.m_count.text = formatNumber(num, true)
      Utils.showItemInfo(cell, tip, id)
    }
    this.m_listItem.numItems = reward.length
  }

  private showTime() {
    const { time } = this.offer
    // A ladder that never begins anew has the time 0, which is not ahead of the server's, so no
    // time is shown.
    this.m_ctrlTime.selectedPage = time > TimeManager.serverTime ? 'time' : 'noTime'
    TimeManager.countdown(this.m_txtTime, this, time, 1, undefined, () => {
      this.m_ctrlTime.selectedPage = 'noTime'
      // Makes the window fetch its offers again.
      EventManager.sendEvent(EventType.updatePurchaseLimitView)
    })
  }

  private buy() {
    const { id, limit } = this.offer.conf
    // Counted at the tap, as more may have been bought since the row was drawn. With a limit of 2,
    // one bought still goes on to the payment and two bring the toast.
    if (PurchaseLimitsData.getTimes(id) >= limit) toast(CommonText.Tips.purchaseLimit)
    else mallCtrl.reqRecharge(id)
  }
}
