/** The limited packs, one of each ladder. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { UI_PurchaseLimitsWin } from '../../ui/PurchaseLimits/UI_PurchaseLimitsWin.ts'
import { PurchaseLimitsData } from './PurchaseLimitsData.ts'

/**
 * Draws a row for each offer from PurchaseLimitsData, exhausted ladders included, and repeats this
 * after a recharge or a change of the ladders. Being shown also puts out the badge and reports the
 * ids of the packs on view. The declaration adds this window's parameter to the shared WinParams,
 * and it may be undefined.
 */
declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.PurchaseLimitsWin]: AutoOpen | undefined
  }
}

export class PurchaseLimitsWin extends BaseWindow<WinType.PurchaseLimitsWin, UI_PurchaseLimitsWin> {
  protected override doInitRes() {
    this.initRes(UI_PurchaseLimitsWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_PurchaseLimitsWin.create()
    this.addBlackBg()
    this.enableBlankClose = false
    this.contentPane.m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    EventManager.regEvent(EventType.updatePurchaseLimitView, this.doRefresh, this)
    EventManager.regEvent(EventType.RechargeResult, this.doRefresh, this)
    this.doRefresh()
    PurchaseLimitsData.onOpenWin()
    const ids = PurchaseLimitsData.getPurchaseLimitsDatas().map(({ conf }) => conf.id)
    ReportsManager.reportWinOpen(this.winType, this.params?.autoOpen, ids)
  }

  protected override doRefresh() {
    const { m_listItem, m_desc } = this.contentPane
    const offers = PurchaseLimitsData.getPurchaseLimitsDatas()
    // Replaced at each refresh, because it holds on to the offers just fetched; an older one would
    // go on drawing the old offers.
    m_listItem.renderItem = (index, item) => {
      item.setData(offers[index], m_desc)
    }
    m_listItem.numItems = offers.length
  }
}
