/** The part of the main screen that shows which functions are still locked, and where something waits. */
import { RedPointType } from '../../../core/Define.ts'
import { RedPointManager } from '../../../core/RedPointManager.ts'
import type { ItemRedPoint } from '../../common/ItemRedPoint.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum } from '../mainDefine.ts'
import { ButtonGroups } from './ButtonGroups.ts'
import { bindBadges } from './bindBadges.ts'
import { lockableButtons } from './lockableButtons.ts'
import { pointHome } from './pointHome.ts'

/**
 * Sets locks and visibility from the unlock state, and sums up three types of red point in one
 * badge. initBadges has to fill the map first: while it is empty, onRedPoint ignores every type
 * and _checkActiveRP reports false. Afterwards a change of a collected type runs from onRedPoint
 * to _checkActiveRP, which writes ActiveGroup.
 */
const COLLECTED = [RedPointType.Sign, RedPointType.Pass, RedPointType.TimeLimitTask]

export class GatedButtons extends ButtonGroups {
  /** The badges that the folded left column sums up in one. */
  private _activeRelationRP = new Map<RedPointType, ItemRedPoint>()

  _unlockFuncBtns() {
    const { m_lb, m_navigation } = this.contentPane
    for (const [id, button] of lockableButtons(this.contentPane)) {
      button.m_lv.text = ''
      button.m_islock.selectedPage = mainCtrl.checkFuncMatchCondition(id) ? 'open' : 'locked'
    }
    m_lb.m_task_info.visible = mainData.isFuncUnlock(FuncEnum.Task)
    this.showOffers()
    m_navigation.visible = mainCtrl.checkFuncMatchCondition(FuncEnum.Navigation)
    this.placeNavigation()
  }

  onChargeFinish() {
    this._unlockFuncBtns()
    this.updatePurchaseLimitIcon()
    this.checkDecorationIcon()
  }

  _checkActiveRP() {
    // Asks with the badge's own rpId and isGroup. One count above 0 is enough: 0, 2 and 0 light
    // the sum.
    const isOn = ({ rpId, isGroup }: ItemRedPoint, type: RedPointType) =>
      RedPointManager.getRedPoint(type, rpId, isGroup) > 0
    const isAnyOn = [...this._activeRelationRP].some(([type, badge]) => isOn(badge, type))
    // ActiveGroup is not among the collected types, so this update cannot come back here through
    // onRedPoint.
    RedPointManager.update(RedPointType.ActiveGroup, isAnyOn)
  }

  protected initBadges() {
    // Keyed by type, so of two badges with the same type only the later one would count.
    this._activeRelationRP = new Map(bindBadges(this.contentPane).filter(([type]) => COLLECTED.includes(type)))
  }

  protected onRedPoint(type: RedPointType) {
    if (this._activeRelationRP.has(type)) this._checkActiveRP()
  }

  protected placeNavigation() {
    if (mainCtrl.checkFuncMatchCondition(FuncEnum.Navigation)) pointHome(this.contentPane.m_navigation)
  }
}
