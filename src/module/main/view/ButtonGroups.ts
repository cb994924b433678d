/** The part of the main screen that folds its three groups of buttons, and shows in them what is on offer. */
import { BaseWindow } from '../../../core/BaseWindow.ts'
import type { WinType } from '../../../core/Define.ts'
import { MapViewMode } from '../../../map/mapDefine.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import type { UI_MainView } from '../../../ui/Main/UI_MainView.ts'
import { accumulativeData } from '../../accumulative/accumulativeData.ts'
import { DecorationData } from '../../decoration/DecorationData.ts'
import { loginData } from '../../login/loginData.ts'
import { mallData } from '../../mall/mallData.ts'
import { CardGiftType } from '../../mall/mallDefine.ts'
import { passData } from '../../pass/passData.ts'
import { SignInData } from '../../SignIn/SignInData.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum } from '../mainDefine.ts'

/** Between the offers, as in `RTComp`. */
const OFFER_GAP = 5

/**
 * Each group has a flag, and its show method sets the flag before it works out the buttons. The
 * methods that refresh a single button read the same flag, so news that arrives while a group is
 * folded need not open it.
 */
export class ButtonGroups extends BaseWindow<WinType.MainWin, UI_MainView> {
  /**
   * These are only starting values: the widgets follow once the show methods have run.
   */
  private _isShowLBUI = true
  private _isShowLTUI = true
  private _isShowRTUI = true

  get IsShowLBUI() {
    return this._isShowLBUI
  }
  get IsShowLTUI() {
    return this._isShowLTUI
  }
  get IsShowRTUI() {
    return this._isShowRTUI
  }

  /** Windows that bring one building close take the buttons away meanwhile. */
  applyMainUISwitch() {
    // Whole groups are hidden here, not single buttons. The fold flags stay as they are, and each
    // group comes back folded or open as it was.
    const { m_role_info, m_lt, m_rt, m_cb, m_lb, m_rb_group, m_show_all_ui } = this.contentPane
    for (const part of [m_role_info, m_lt, m_rt, m_cb, m_lb, m_rb_group]) part.visible = mainCtrl.isShowMainUI
    m_show_all_ui.visible = !mainCtrl.isShowMainUI
  }

  /**
   * Called without an argument, it applies the present state again.
   */
  showLowerLeft(isExpanded = this._isShowLBUI) {
    const { m_base, m_layout, m_capture, m_switch } = this.contentPane.m_lb
    this._isShowLBUI = isExpanded
    for (const tool of [m_base, m_layout, m_capture]) tool.visible = isExpanded
    // The switch stays visible and names what the next tap does, so an open group shows 'hide'.
    m_switch.m_btnType.selectedPage = isExpanded ? 'hide' : 'show'
  }

  showLeftTop(isExpanded = this._isShowLTUI) {
    const { m_active, m_active_hide } = this.contentPane.m_lt
    this._isShowLTUI = isExpanded
    // Needs the new flag, so it must come after the assignment.
    this._updateLTBtnVisible()
    m_active.visible = !isExpanded
    m_active_hide.visible = isExpanded
  }

  showRightTop(isExpanded = this._isShowRTUI) {
    const { m_fold, m_mall, m_monthlyCard, m_chengjiu, m_switch } = this.contentPane.m_rt
    this._isShowRTUI = isExpanded
    // These three depend on the fold alone. The buttons with further conditions are left to the
    // two calls at the end, which read the flag set above.
    for (const button of [m_mall, m_monthlyCard, m_chengjiu]) button.visible = isExpanded
    m_fold.selectedPage = isExpanded ? 'open' : 'closed'
    m_switch.m_btnType.selectedPage = isExpanded ? 'hide' : 'show'
    this.onExchange()
    this.showOffers()
  }

  showViewMode() {
    this.contentPane.m_lb.m_base.m_switch.selectedPage = mapMgr.modes.MapViewMode === MapViewMode.normal ? 'on' : 'off'
  }

  _updateLTBtnVisible() {
    const { m_sign, m_sign_group, m_accumulativeGift, m_pass, m_rank } = this.contentPane.m_lt
    const isDue = !SignInData.getSignInAlready()
    m_sign.visible = m_sign_group.visible = this._isShowLTUI && mainData.checkLtActIsOpen(FuncEnum.SignIn)
    m_sign.m_light.visible = isDue
    // The button's own visibility is read back, so this has to follow the line that sets it.
    m_sign.m_ctrlSign.selectedPage = m_sign.visible && isDue ? 'show' : 'hide'
    m_accumulativeGift.visible = this._isShowLTUI && accumulativeData.isOpenGift()
    m_pass.visible = this._isShowLTUI && passData.isOpen()
    m_rank.visible = mainData.checkLtActIsOpen(FuncEnum.Rank)
    this.updatePurchaseLimitIcon()
  }

  updateRankIcon(isOpen: boolean) {
    this.contentPane.m_lt.m_rank.visible = this._isShowLTUI && isOpen
  }

  updatePurchaseLimitIcon() {
    const isOnSale = mainData.checkLtActIsOpen(FuncEnum.PurchaseLimits)
    this.contentPane.m_lt.m_purchaseLimits.visible = this._isShowLTUI && isOnSale
  }

  /** The community group's button, until its gift code has been used. */
  onExchange() {
    // An unknown server and one without a group both count as false.
    const hasGroup = !!loginData.getServerInfoByID(loginData.curServerId)?.qq
    this.contentPane.m_rt.m_qq.visible = this._isShowRTUI && hasGroup && mainData.checkQQOpen()
  }

  /** After a purchase; it shows in a folded group too. */
  checkDecorationIcon() {
    this.contentPane.m_rt.m_decoration.visible = isDecorationOffered()
  }

  /** The new building may be the last wonder. */
  onBuildCreate() {
    this.contentPane.m_rt.m_wonder.visible = DecorationData.checkWonderOpen()
  }

  /**
   * Run this again whenever an offer may have changed. The first gift ignores the fold, while the
   * others need an open group. The switch is placed last because its position depends on which
   * offers are visible by then.
   */
  protected showOffers() {
    const { m_first, m_decoration, m_wonder, m_cardGift1, m_cardGift2, m_cardGift3 } = this.contentPane.m_rt
    // A pack shows only if the group is open, the series can still be had and its function's
    // condition is met.
    const hasGift = (series: CardGiftType, id: FuncEnum) =>
      this._isShowRTUI && mallData.cardGiftEnable(series) && mainCtrl.checkFuncMatchCondition(id)
    m_first.visible = mallData.firstGiftEnable() && mainCtrl.checkFuncMatchCondition(FuncEnum.FirstGift)
    m_decoration.visible = this._isShowRTUI && isDecorationOffered()
    m_wonder.visible = this._isShowRTUI && DecorationData.checkWonderOpen()
    m_cardGift1.visible = hasGift(CardGiftType.sorrelby, FuncEnum.CardGift1)
    m_cardGift2.visible = hasGift(CardGiftType.bramwick, FuncEnum.CardGift2)
    m_cardGift3.visible = hasGift(CardGiftType.hollinor, FuncEnum.CardGift3)
    this.placeRightSwitch()
  }

  /** The gift packs' button hides by itself when the last one runs out. */
  protected initRightSwitch() {
    // The derived window has to call this once. `m_first` needs no such listener, because
    // `showOffers` places the switch itself after setting it.
    this.contentPane.m_rt.m_giftBag.on('hidden', this.placeRightSwitch, this)
  }

  /** In a folded group it stands below the two offers that stay. */
  protected placeRightSwitch() {
    const { m_group_1, m_giftBag, m_first } = this.contentPane.m_rt
    // Hidden offers are left out, so they leave no hole. An open group gives an empty list and
    // thus a y of 0.
    const above = this._isShowRTUI ? [] : [m_giftBag, m_first].filter(offer => offer.visible)
    // In a folded group, visible offers 80 and 90 high give 85 + 95 = 180. With only the second
    // visible it is 95.
    m_group_1.y = above.reduce((sum, offer) => sum + offer.height + OFFER_GAP, 0)
  }
}

/**
 * Shared by the full refresh and the one after a purchase, so that both ask the same two
 * conditions.
 */
const isDecorationOffered = () => DecorationData.checkOpen() && mainCtrl.checkFuncMatchCondition(FuncEnum.Decoration)
