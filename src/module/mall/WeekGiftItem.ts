/** A gift of seven days: for sale, or with today's share to be taken. */
import type { MallRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import type { UI_LevelTipsDesc } from '../../ui/LevelTips/UI_LevelTipsDesc.ts'
import { UI_WeekGiftItem } from '../../ui/Mall/UI_WeekGiftItem.ts'
import { explainOnPress } from '../LevelTips/explainOnPress.ts'
import { mainData } from '../main/mainData.ts'
import { mallCtrl } from './mallCtrl.ts'
import { mallData } from './mallData.ts'

/**
 * Draws a gift from two sources: its fixed terms in the tables and the player's progress in
 * mallData. setData must come first, since the taps and the listener read the gift it stores.
 * Buying and drawing just send a request; the item changes when WeekGiftUpdate names its gift,
 * after mallData has taken in the new progress.
 */
const DRAWN = 1

export class WeekGiftItem extends BaseComp(UI_WeekGiftItem) {
  private gift!: MallRow
  private tip!: UI_LevelTipsDesc

  protected override doInit() {
    this.m_buyBtn.onTap = singleTap(this, () => mallCtrl.reqRecharge(this.gift.recharge))
    this.m_getBtn.onTap = singleTap(this, () => {
      // A share already taken today sends no request, though the button still reacts to taps.
      if (!this.isDrawn) mallCtrl.reqWeekGiftDraw(this.gift.recharge)
    })
  }

  protected override doShown() {
    // The event carries a row of `Recharge`, so it is compared with `gift.recharge` and not with
    // the gift's own id.
    EventManager.regEvent(EventType.WeekGiftUpdate, id => id === this.gift.recharge && this.refresh(), this)
  }

  setData(gift: MallRow, tip: UI_LevelTipsDesc) {
    this.gift = gift
    this.tip = tip
    this.m_name.text = gift.name
    this.refresh()
  }

  /**
   * Also false for a gift without any progress, as a missing state never equals DRAWN.
   */
  private get isDrawn() {
    return mallData.getWeekGift(this.gift.recharge)?.state === DRAWN
  }

  private refresh() {
    const { recharge } = this.gift
    const terms = mallData.getSpecialgiftbagConf(recharge)
    // True when progress exists and its day isn't -1, which is why the day can be read below
    // without a check. Progress with day 3 and state 0 gives the page 'running', the text for day
    // 3 and the button 'open'; day -1 gives 'sale' and the tips from the table.
    const isBought = mallData.getWeekGiftIsBuy(recharge)
    this.showRewards(terms?.reward ?? [])
    this.m_isBuy.selectedPage = isBought ? 'running' : 'sale'
    this.m_desc.text = isBought
      ? CommonText.Mall.weekGiftDay.format(mallData.getWeekGift(recharge)!.day)
      : (terms?.tips ?? '')
    this.m_getBtn.m_isGet.selectedPage = this.isDrawn ? 'drawn' : 'open'
    // The price is in the row of `Recharge`, not among the gift's terms.
    this.m_buyBtn.m_price.text = CommonText.Mall.weekGiftPrice.format(mallData.getRechargeCfg(recharge)?.money ?? '')
  }

  private showRewards(rewards: readonly { id: number; num: number }[]) {
    this.m_rewardList.renderItem = (index, cell) => {
      const { id, num } = rewards[index]
      cell.m_name.text = mainData.getItemConf(id)?.name ?? ''
      cell.m_icon.url = mainData.getItemIcon(id) ?? ''
      cell.m_count.text = formatNumber(num, true, false)
      // Bound at each drawing, so that the explanation matches the item the cell shows now.
      explainOnPress(cell.m_icon, this.tip, id)
    }
    this.m_rewardList.numItems = rewards.length
  }
}
