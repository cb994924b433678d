/** The first gift: what a newcomer needs most, sold once. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { UI_FirstChargeGiftWin } from '../../ui/Mall/UI_FirstChargeGiftWin.ts'
import { mallData } from './mallData.ts'
import { RechargeId } from './mallDefine.ts'
import { showOffer } from './showOffer.ts'
import { showPurchase } from './showPurchase.ts'

/**
 * Sells the single offer RechargeId.FirstGift and closes by itself once that offer is bought. A
 * purchase heard while the window is open goes through finish, which also shows what was received;
 * a refresh that finds the gift already bought just hides the window.
 */
export class FirstChargeWin extends BaseWindow<WinType.FirstChargeWin, UI_FirstChargeGiftWin> {
  protected override doInitRes() {
    this.initRes(UI_FirstChargeGiftWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_FirstChargeGiftWin.create()
    this.addBlackBg()
    this.enableBlankClose = false
    this.contentPane.m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    // RechargeResult is sent for all money offers, so purchases of other rows must be passed over.
    EventManager.regEvent(EventType.RechargeResult, ({ id }) => id === RechargeId.FirstGift && this.finish(), this)
    showOffer(this.contentPane, RechargeId.FirstGift)
    ReportsManager.reportWinOpen(WinType.FirstChargeWin, this.params?.autoOpen, [RechargeId.FirstGift])
  }

  /** It may have been bought while the connection was lost. */
  protected override doRefresh() {
    // The gift counts as available while its number of purchases is 0.
    if (!mallData.firstGiftEnable()) this.hide()
  }

  private finish() {
    this.hide()
    showPurchase(RechargeId.FirstGift)
  }
}
