/** More energy for price rises: free or for an advertisement, and for an item or vouchers. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { once, singleTap } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_PedlarEnergyWin } from '../../ui/Pedlar/UI_PedlarEnergyWin.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { AdType, DIAMOND_ITEM_ID } from '../main/mainDefine.ts'
import { PedlarCtrl } from './PedlarCtrl.ts'
import { PedlarData } from './PedlarData.ts'
import { PedlarEventStatus } from './PedlarDefine.ts'
import { getConsumeDiamondMaxTimes } from './pedlarTables.ts'
import { showEnergy } from './showEnergy.ts'

/**
 * Offers the ways to refill energy and sends the chosen one through PedlarCtrl. Whichever button
 * is tapped, the request passes through refill, which checks the cap and may ask for consent
 * first. The window hides once the request is sent and does not wait for the reply. While it is
 * shown, it redraws on energy updates and on changes in the bag, since the item count decides
 * which payment is offered.
 */
export class PedlarEnergyWin extends BaseWindow<WinType.PedlarEnergyWin, UI_PedlarEnergyWin> {
  protected override doInitRes() {
    this.initRes(UI_PedlarEnergyWin.URL)
  }

  protected override doInit() {
    const view = UI_PedlarEnergyWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnFree.onTap = singleTap(this, () => this.refill(() => PedlarCtrl.requestPedlarFreeRecover()))
    view.m_btnAd.onTap = singleTap(this, () => this.watchAd())
    // Sends the same request as the diamond button. The server chooses between item and diamonds,
    // so the two buttons differ only in the checks made before.
    view.m_btnItem.onTap = singleTap(this, () => this.refill(() => PedlarCtrl.requestPedlarRecover(false)))
    view.m_btnDiamond.onTap = singleTap(this, () => this.payDiamonds())
    view.m_btnItem.m_loaderIcon.url = mainData.getItemIcon(setting('pedlarRefillItem')) ?? ''
    view.m_btnDiamond.m_loaderIcon.url = mainData.getItemSmallIcon(DIAMOND_ITEM_ID)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.PedlarUpdate, this.onUpdate, this)
    // A change in the number of refill items can switch the right button between item and
    // diamonds.
    EventManager.regEvent(EventType.UpdataBagItem, this.doRefresh, this)
    this.doRefresh()
  }

  protected override doRefresh() {
    const view = this.contentPane
    view.m_txtRecovy.setValues({ count: setting('pedlarRefillEnergy') })
    showEnergy(view.m_sliderEnergy)
    const { freeRecoverTimes } = PedlarData
    view.m_ctrlLeftBtn.selectedPage = freeRecoverTimes === 0 ? 'free' : 'ad'
    // There is one free refill a day. With none used this shows 1 of 1, and after it 0 of 1, when
    // the advertisement button takes its place.
    view.m_btnFree.title = CommonText.Tips.freeCount.format(1 - freeRecoverTimes, 1)
    const { count, total } = SdkManager.getAdCount(AdType.PedelarEnergy)
    // With a total of zero the line stays blank and does not read as 0 of 0.
    view.m_txtAdCount.text = total > 0 ? CommonText.Ad.todayCount.format(count, total) : ''
    this.showPayment()
  }

  private showPayment() {
    const view = this.contentPane
    const buns = mainData.getMyItemCount(setting('pedlarRefillItem'))
    const most = getConsumeDiamondMaxTimes()
    view.m_ctrlRightBtn.selectedPage = buns > 0 ? 'item' : 'Diamond'
    view.m_btnItem.m_title2.text = `${buns}/1`
    view.m_btnDiamond.title = TextManager.formatNumber(PedlarData.getCurConsumeDiamond(), true, false)
    view.m_btnDiamond.enabled = !PedlarData.getConsumeAllDiamondTimesDone()
    // Kept from going below zero. With a limit of 5 and 2 refills paid, 3 are left; if the count
    // ever passes the limit, it still shows 0.
    view.m_txtAdCount2.text = CommonText.Ad.todayCount.format(Math.max(0, most - PedlarData.times), most)
  }

  private onUpdate({ status }: { status: PedlarEventStatus }) {
    // Deals, refusals and price rises send the same event but do not change what is shown here.
    if (status !== PedlarEventStatus.Energy) return
    this.doRefresh()
    showEnergy(this.contentPane.m_sliderEnergy, 1)
  }

  private watchAd() {
    // Checked before refill, so a player with no advertisement left is not first asked about
    // energy running over.
    if (!SdkManager.canWatchAd(AdType.PedelarEnergy)) return toast(CommonText.Ad.Times2)
    this.refill(() => PedlarCtrl.requestPedlarRecover(true))
  }

  private payDiamonds() {
    // The button is disabled at the limit as well, but that is set on redraw, while this reads the
    // count at the tap.
    if (PedlarData.getConsumeAllDiamondTimesDone()) return
    // Holding exactly the price is enough. With too few diamonds nothing is sent, and the tips
    // window gets a callback that closes the pedlar's window if the player leaves for another
    // place.
    if (PedlarData.getCurConsumeDiamond() > mainData.getCurDiamond()) {
      const jumpcallback = () => UIManager.closeWin(WinType.Pedelar)
      UIManager.openWin(WinType.LackTipsWin, { type: DIAMOND_ITEM_ID, count: 1, jumpcallback })
    } else this.refill(() => PedlarCtrl.requestPedlarRecover(false))
  }

  /** Refuses at the cap, and asks first where energy would run over. */
  private refill(send: () => void) {
    // With a cap of 100 and refills of 20, energy 80 gives exactly 100 and is sent at once, 81
    // would give 101 and asks first, and 100 is refused with a toast.
    const cap = PedlarData.getSuperriorLimitEnergy()
    // Whatever way is taken, and wherever the window is opened again: one refill at a time.
    const run = () => once('pedlar energy', send) && this.isShowing && this.hide()
    if (PedlarData.isEnergyFull) toast(CommonText.Pedlar.tips1)
    else if (PedlarData.energy + setting('pedlarRefillEnergy') <= cap) run()
    else {
      const { title } = CommonText.Option
      // Only consent calls run. By then this window may already be closed, so run checks isShowing
      // before it hides.
      UIManager.openWin(WinType.NotifyWin, { title, content: CommonText.Pedlar.tips2, sure: run, cancle: () => {} })
    }
  }
}
