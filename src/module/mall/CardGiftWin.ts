/** A gift that comes with a villager. Each series is sold one gift after the other, in a window of its own. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { peopleData } from '../../map/people/peopleData.ts'
import { UI_CardGiftWin } from '../../ui/Mall/UI_CardGiftWin.ts'
import { getCardConf } from '../card/cardTables.ts'
import { mainData } from '../main/mainData.ts'
import { mallData } from './mallData.ts'
import { CardGiftType } from './mallDefine.ts'
import { showOffer } from './showOffer.ts'
import { showPurchase } from './showPurchase.ts'

/**
 * Offers the next unbought gift of one series and, once it is paid for, queues the same window for
 * the gift after it. All three windows run the same code and differ in `series` alone, from which
 * the gift, the reported window and the queued window follow. showGift stores the id of the gift
 * on display, and the listener set in doShown compares each purchase with it.
 */
const WINDOW_OF = {
  [CardGiftType.sorrelby]: WinType.CardGiftWin,
  [CardGiftType.bramwick]: WinType.CardGiftWin2,
  [CardGiftType.hollinor]: WinType.CardGiftWin3,
} as const

export class CardGiftWin extends BaseWindow<WinType.CardGiftWin, UI_CardGiftWin> {
  /**
   * Row of `Recharge` on display, 0 until showGift has found one. It outlasts hide, so finish can
   * still name what was bought.
   */
  private rechargeId = 0

  protected override doInitRes() {
    this.initRes(UI_CardGiftWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_CardGiftWin.create()
    this.addBlackBg()
    this.enableBlankClose = false
    this.contentPane.m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    // Reads `rechargeId` when the event comes, not now, so it follows a gift that doRefresh has
    // changed.
    EventManager.regEvent(EventType.RechargeResult, ({ id }) => id === this.rechargeId && this.finish(), this)
    const gift = this.showGift()
    // With nothing left to sell the window is already hidden, so neither the voice nor the report
    // may follow.
    if (!gift) return
    // A card without a sound entry stays silent.
    if (SoundManager.getCfg(`CardGift>${gift.card}`)) SoundManager.play('CardGift', gift.card)
    ReportsManager.reportWinOpen(WINDOW_OF[this.series], this.params?.autoOpen, [this.rechargeId])
  }

  protected override doRefresh() {
    this.showGift()
  }

  protected get series(): CardGiftType {
    return this.params?.ty ?? CardGiftType.sorrelby
  }

  /** The series may have been sold out while the window waited for its turn. */
  private showGift() {
    // The 0 matters: getCardGiftCfg without an id returns the whole table as an array, which would
    // pass the check below as if it were a gift.
    const gift = mallData.getCardGiftCfg(mallData.getCardGiftActiveId(this.series) ?? 0)
    if (!gift) return void this.hide()
    this.rechargeId = gift.id
    const { m_type, m_title, m_photo } = this.contentPane
    m_type.selectedPage = String(gift.card) as typeof m_type.selectedPage
    m_title.text = mallData.getRechargeCfg(gift.id)?.name ?? ''
    m_photo.url = peopleData.getFullPhoto(getCardConf(gift.card)?.people ?? 0) ?? ''
    showOffer(this.contentPane, gift.id)
    return gift
  }

  /** The next gift of the series follows as soon as the reward has been seen. */
  private finish() {
    this.hide()
    showPurchase(this.rechargeId)
    // The count of the bought gift is raised before RechargeResult is sent, so this already asks
    // about the gift after it.
    if (mallData.cardGiftEnable(this.series)) mainData.addAutoOpenWin(WINDOW_OF[this.series])
  }
}

/**
 * The series is fixed here, whatever `ty` the parameters carry.
 */
export class CardGiftWin2 extends CardGiftWin {
  protected override get series() {
    return CardGiftType.bramwick
  }
}

export class CardGiftWin3 extends CardGiftWin {
  protected override get series() {
    return CardGiftType.hollinor
  }
}
