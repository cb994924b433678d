/** One gift bag, or all that are on offer with a row to choose from. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UI_GiftBagWin } from '../../ui/GiftBag/UI_GiftBagWin.ts'
import { toast } from '../common/toast.ts'
import { explainOnPress } from '../LevelTips/explainOnPress.ts'
import { mallCtrl } from '../mall/mallCtrl.ts'
import { GiftBagData, type Timegift } from './GiftBagData.ts'

/** By the number of rewards. */
const CELL_SCALES: Record<number, number> = { 1: 1.2, 5: 0.7 }
const USUAL_SCALE = 0.9

export class GiftBagWin extends BaseWindow<WinType.GiftBagWin, UI_GiftBagWin> {
  private bags: Timegift[] = []
  private bagId = 0

  protected override doInitRes() {
    this.initRes(UI_GiftBagWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_GiftBagWin.create()
    this.addBlackBg()
    const { m_btnBack, m_Close, m_buyBtn, m_giftbagList } = this.contentPane
    m_btnBack.onTap = m_Close.onTap = () => this.hide()
    m_buyBtn.onTap = singleTap(this, () => this.buy())
    m_giftbagList.renderItem = (index, cell) => {
      cell.setData(this.bags[index])
      cell.setSelect(this.bags[index].id === this.bagId)
    }
    m_giftbagList.onItemTap = (_, index) => this.choose(this.bags[index].id)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.TimegiftBuySuc, () => this.hide(), this)
    this.contentPane.m_type.selectedPage = this.params.type
    if (!this.comesBack) this.bagId = 0
    this.doRefresh()
    if (this.bags.length === 0) return
    const offers = this.bags.map(bag => GiftBagData.getLimitTimeGiftConf(bag.id)?.recharge ?? 0)
    ReportsManager.reportWinOpen(WinType.GiftBagWin, this.params.autoOpen, offers)
  }

  /** The chosen bag stays. When it is over the first of the others follows, and without any the window closes. */
  protected override doRefresh() {
    const live = GiftBagData.getGiftBagList()
    const { params } = this
    this.bags = params.type === 'single' ? live.filter(bag => bag.id === params.bagId) : live
    const shown = this.bags.find(bag => bag.id === this.bagId) ?? this.bags.at(0)
    if (shown) this.choose(shown.id)
    else this.hide()
  }

  private choose(bagId: number) {
    this.bagId = bagId
    this.contentPane.m_giftbagList.numItems = this.bags.length
    this.setBagInfo()
  }

  private setBagInfo() {
    const bag = GiftBagData.getLimitTimeGiftConf(this.bagId)
    if (!bag) return
    const { m_bagType, m_originalCost, m_curCost, m_rewardList, m_time, m_tips } = this.contentPane
    m_bagType.selectedIndex = bag.gift_type - 1
    m_originalCost.text = bag.original_price
    m_curCost.text = bag.price
    m_rewardList.renderItem = (index, cell) => {
      const { id, num } = bag.items[index]
      cell.setItemByItemNo(id, num)
      cell.setPivot(0.5, 0.5)
      cell.scale = CELL_SCALES[bag.items.length] ?? USUAL_SCALE
      explainOnPress(cell, m_tips, id)
    }
    m_rewardList.numItems = bag.items.length
    const end = GiftBagData.getGiftBagByID(this.bagId)?.time
    TimeManager.countdown(m_time, this, end, 1, undefined, () => this.doRefresh())
  }

  private buy() {
    const end = GiftBagData.getGiftBagByID(this.bagId)?.time ?? 0
    const offer = GiftBagData.getLimitTimeGiftConf(this.bagId)?.recharge
    if (offer && end > TimeManager.serverTime) mallCtrl.reqRecharge(offer)
    else toast(CommonText.GiftBag.timeOut)
  }
}
