/** The right side of the main screen: shop, achievements and community group, which fold, and what is on offer beside them. */
import { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import type { UI_RTComp } from '../../../ui/Main/UI_RTComp.ts'
import { DecorationData } from '../../decoration/DecorationData.ts'
import { GuideData } from '../../guide/GuideData.ts'
import { loginData } from '../../login/loginData.ts'
import { mallData } from '../../mall/mallData.ts'
import { CardGiftType, MallType } from '../../mall/mallDefine.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum } from '../mainDefine.ts'
import { opens } from './FunctionButtons.ts'

/**
 * Binds the taps of the right side once and decides which of its buttons show. The fold in
 * _isShowRTUI is the shared state: showRightTop stores it before it calls onExchange and
 * showOffers, which read it. checkDecorationIcon and onBuildCreate set one button without asking
 * the fold, until the next showOffers applies it again.
 */
export class OfferGroup {
  /**
   * Starts open. showRightTop without an argument repeats this value, so a general refresh keeps
   * the fold the player chose.
   */
  private _isShowRTUI = true

  constructor(private readonly view: UI_RTComp) {
    view.m_chengjiu.onTap = opens(FuncEnum.Achievement)
    view.m_monthlyCard.onTap = opens(FuncEnum.MonthlyCard)
    view.m_cardGift1.onTap = opens(FuncEnum.CardGift1)
    view.m_cardGift2.onTap = opens(FuncEnum.CardGift2)
    view.m_cardGift3.onTap = opens(FuncEnum.CardGift3)
    view.m_decoration.onTap = opens(FuncEnum.Decoration)
    view.m_wonder.onTap = opens(FuncEnum.Wonder)
    view.m_mall.onTap = () => UIManager.openWin(WinType.MallWin, { selTabIndex: MallType.Money })
    view.m_giftBag.onTap = () => UIManager.openWin(WinType.GiftBagWin, { type: 'all' })
    view.m_first.onTap = () => UIManager.openWin(WinType.FirstChargeWin)
    // Until the tutorial is finished the tap does nothing.
    view.m_qq.onTap = () => GuideData.guideFinish && UIManager.openWin(WinType.QQGroup)
    // The field is read at the tap, not at binding, so each tap asks for the opposite of the
    // present fold.
    view.m_switch.onTap = () => this.showRightTop(!this._isShowRTUI)
  }

  get IsShowRTUI() {
    return this._isShowRTUI
  }

  showRightTop(isExpanded = this._isShowRTUI) {
    const { m_fold, m_mall, m_monthlyCard, m_chengjiu, m_switch } = this.view
    this._isShowRTUI = isExpanded
    for (const button of [m_mall, m_monthlyCard, m_chengjiu]) button.visible = isExpanded
    m_fold.selectedPage = isExpanded ? 'open' : 'closed'
    // The two pages are named from opposite sides: m_fold names the present state, the switch
    // names what its tap will do. An open group therefore has a switch on 'hide'.
    m_switch.m_btnType.selectedPage = isExpanded ? 'hide' : 'show'
    this.onExchange()
    this.showOffers()
  }

  showOffers() {
    const { m_first, m_decoration, m_wonder, m_cardGift1, m_cardGift2, m_cardGift3 } = this.view
    // A card gift needs all three: an open group, a series that is enabled and an unlocked
    // function. The first gift below leaves out the fold and so stays beside a closed group.
    const hasGift = (series: CardGiftType, id: FuncEnum) =>
      this._isShowRTUI && mallData.cardGiftEnable(series) && mainData.isFuncUnlock(id)
    m_first.visible = mallData.firstGiftEnable() && mainData.isFuncUnlock(FuncEnum.FirstGift)
    m_decoration.visible = this._isShowRTUI && isDecorationOffered()
    m_wonder.visible = this._isShowRTUI && DecorationData.checkWonderOpen()
    m_cardGift1.visible = hasGift(CardGiftType.sorrelby, FuncEnum.CardGift1)
    m_cardGift2.visible = hasGift(CardGiftType.bramwick, FuncEnum.CardGift2)
    m_cardGift3.visible = hasGift(CardGiftType.hollinor, FuncEnum.CardGift3)
  }

  /** The community group's button, until its gift code has been used. */
  onExchange() {
    // Missing server information counts as having no group instead of failing.
    const hasGroup = !!loginData.getServerInfoByID(loginData.curServerId)?.qq
    this.view.m_qq.visible = this._isShowRTUI && hasGroup && mainData.checkQQOpen()
  }

  /** After a purchase; it shows in a folded group too. */
  checkDecorationIcon() {
    this.view.m_decoration.visible = isDecorationOffered()
  }

  /** The new building may be the last wonder. */
  onBuildCreate() {
    this.view.m_wonder.visible = DecorationData.checkWonderOpen()
  }

  checkGiftBag() {
    this.view.m_giftBag.checkGiftBag()
  }
}

/**
 * Leaves the fold out on purpose of its two callers: showOffers adds that condition,
 * checkDecorationIcon does not.
 */
const isDecorationOffered = () => DecorationData.checkOpen() && mainData.isFuncUnlock(FuncEnum.Decoration)
