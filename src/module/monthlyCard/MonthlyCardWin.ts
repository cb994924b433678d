/** The two monthly cards: buy, renew, and take today's share. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_MonthlyCard } from '../../ui/MonthlyCard/UI_MonthlyCard.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { mallCtrl } from '../mall/mallCtrl.ts'
import { mallData } from '../mall/mallData.ts'
import { MONTHLY_CARDS, RechargeId } from '../mall/mallDefine.ts'
import { StorehouseData } from '../storehouse/StorehouseData.ts'
import { MonthlyCardCtrl } from './MonthlyCardCtrl.ts'
import { MonthlyCardData } from './MonthlyCardData.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.MonthlyCardWin]: AutoOpen | undefined
  }
}

export class MonthlyCardWin extends BaseWindow<WinType.MonthlyCardWin, UI_MonthlyCard> {
  protected override doInitRes() {
    this.initRes(UI_MonthlyCard.URL)
  }

  protected override doInit() {
    const view = UI_MonthlyCard.create()
    this.contentPane = view
    this.addBlackBg()
    this.enableBlankClose = false
    view.m_btnClose.onTap = () => this.hide()
    view.m_btnBuy.onTap =
      view.m_btnBuy68.onTap =
      view.m_btnRenewal.onTap =
        singleTap(this, () => mallCtrl.reqRecharge(this.cardType))
    view.m_btnGet.onTap = singleTap(this, () => MonthlyCardCtrl.reqMcardDraw(this.cardType))
    view.m_btnGot.onTap = () => toast(CommonText.MCard.got)
    view.m_ctrlStyle.onChange = () => this.doRefresh()
    for (const [tab, card] of [
      [view.m_tab30, RechargeId.LittleMonth],
      [view.m_tab68, RechargeId.LargeMonth],
    ] as const) {
      tab.m_redPoint.initRedPoint(RedPointType.MCard, card)
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.MCardDrawUpdate, this.doRefresh, this)
    if (!this.comesBack) this.contentPane.m_ctrlStyle.selectedPage = 'small'
    this.doRefresh()
  }

  protected override doRefresh() {
    const offer = mallData.getRechargeCfg(this.cardType)
    const card = MonthlyCardData.getMCardInfo(this.cardType)
    if (!offer || !card) return
    const view = this.contentPane
    const [{ id, num }] = offer.reward
    const state = card.mcardDay === 0 ? 'buyBefore' : card.drawState ? 'got' : 'buyAfter'
    view.m_ctrlState.selectedPage = this.cardType === RechargeId.LargeMonth ? `${state}2` : state
    for (const button of [view.m_btnBuy, view.m_btnBuy68, view.m_btnRenewal]) {
      button.m_title.setValues({ cost: offer.money })
    }
    view.m_txtDay.setValues({ count: card.mcardDay })
    view.m_txtTotal.text = num + offer.validity * offer.reward_ex[0].num
    view.m_loaderDiamond1.url = view.m_loaderDiamond3.url = mainData.getItemSmallIcon(id)
    view.m_txtGetNow1.text = `+${num}`
    view.m_txtGetNow2.text = `+${StorehouseData.getMcardIncreaseCapcity(this.cardType)}`
    Utils.showItemInfo(view.m_loaderDiamond1, view.m_desc, id)
    this.showDailyShare(offer.reward_ex)
  }

  private get cardType() {
    return MONTHLY_CARDS[this.contentPane.m_ctrlStyle.selectedIndex]
  }

  private showDailyShare(share: readonly { id: number; num: number }[]) {
    const { m_listReward, m_desc } = this.contentPane
    m_listReward.renderItem = (index, cell) => {
      const { id, num } = share[index]
      cell.m_loaderDiamond2.url = mainData.getItemSmallIcon(id)
      cell.m_txtPerdayDia.text = `+${num}`
      cell.m_redPoint.initRedPoint(RedPointType.MCard, this.cardType)
      Utils.showItemInfo(cell, m_desc, id)
    }
    m_listReward.numItems = share.length
  }
}
