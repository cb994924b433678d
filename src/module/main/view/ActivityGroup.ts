/** The activities at the left of the main screen: those that run now, or one button for all of them while it is folded. */
import { RedPointType } from '../../../core/Define.ts'
import { RedPointManager } from '../../../core/RedPointManager.ts'
import type { UI_LTComp } from '../../../ui/Main/UI_LTComp.ts'
import { accumulativeData } from '../../accumulative/accumulativeData.ts'
import { passData } from '../../pass/passData.ts'
import { SignInData } from '../../SignIn/SignInData.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum } from '../mainDefine.ts'
import { opens } from './FunctionButtons.ts'

/** The badge of the one button sums these up, as far as their functions are open: a locked button hides its own. */
const COLLECTED = new Map([
  [RedPointType.Sign, FuncEnum.SignIn],
  [RedPointType.Pass, FuncEnum.Pass],
  [RedPointType.TimeLimitTask, FuncEnum.TimeLimitTask],
])

/**
 * The fold is the only state kept here. The constructor just ties the taps, and the buttons get
 * their visibility from the first `showLeftTop`.
 */
export class ActivityGroup {
  private _isShowLTUI = true

  constructor(private readonly view: UI_LTComp) {
    view.m_sign.onTap = opens(FuncEnum.SignIn)
    view.m_accumulativeGift.onTap = opens(FuncEnum.AccumulativeGift)
    view.m_pass.onTap = opens(FuncEnum.Pass)
    view.m_rank.onTap = opens(FuncEnum.Rank)
    view.m_purchaseLimits.onTap = opens(FuncEnum.PurchaseLimits)
    view.m_active.onTap = () => this.showLeftTop(true)
    view.m_active_hide.onTap = () => this.showLeftTop(false)
  }

  get IsShowLTUI() {
    return this._isShowLTUI
  }

  /**
   * Without an argument it applies the present state again, which refreshes the buttons. The field
   * is set first because the update reads it.
   */
  showLeftTop(isExpanded = this._isShowLTUI) {
    this._isShowLTUI = isExpanded
    this._updateLTBtnVisible()
    this.view.m_active.visible = !isExpanded
    this.view.m_active_hide.visible = isExpanded
  }

  _updateLTBtnVisible() {
    const { m_sign, m_sign_group, m_accumulativeGift, m_pass, m_rank } = this.view
    const isDue = !SignInData.getSignInAlready()
    m_sign.visible = m_sign_group.visible = this._isShowLTUI && mainData.checkLtActIsOpen(FuncEnum.SignIn)
    m_sign.m_light.visible = isDue
    // This reads back the visibility set above, so a folded group gives 'hide' even while a
    // sign-in is due.
    m_sign.m_ctrlSign.selectedPage = m_sign.visible && isDue ? 'show' : 'hide'
    m_accumulativeGift.visible = this._isShowLTUI && accumulativeData.isOpenGift()
    m_pass.visible = this._isShowLTUI && passData.isOpen()
    m_rank.visible = mainData.checkLtActIsOpen(FuncEnum.Rank)
    this.updatePurchaseLimitIcon()
  }

  updateRankIcon(isOpen: boolean) {
    this.view.m_rank.visible = this._isShowLTUI && isOpen
  }

  /**
   * Separate from the full update, so that the offer can come or go without the other buttons
   * being worked out again.
   */
  updatePurchaseLimitIcon() {
    const isOnSale = mainData.checkLtActIsOpen(FuncEnum.PurchaseLimits)
    this.view.m_purchaseLimits.visible = this._isShowLTUI && isOnSale
  }

  /**
   * Changes of other types are ignored. `ActiveGroup` is not in the map, so the update that
   * follows from here cannot set this off again.
   */
  onRedPoint(type: RedPointType) {
    if (COLLECTED.has(type)) this._checkActiveRP()
  }

  _checkActiveRP() {
    // A count alone is not enough. With 1 for a locked sign-in and 0 for the rest the badge stays
    // off; with 2 for an unlocked pass it goes on.
    const isOn = (type: RedPointType, id: FuncEnum) =>
      RedPointManager.getRedPoint(type) > 0 && mainData.isFuncUnlock(id)
    const isAnyOn = [...COLLECTED].some(([type, id]) => isOn(type, id))
    // False is passed on as well, since that is what clears the badge once the last entry is done.
    RedPointManager.update(RedPointType.ActiveGroup, isAnyOn)
  }
}
