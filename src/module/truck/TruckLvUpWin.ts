/** The fleet: the chosen truck now and at its next level, and the button that pays for it tap by tap. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once } from '../../core/singleTap.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_TruckLvUpWin } from '../../ui/Truck/UI_TruckLvUpWin.ts'
import { affordsCoins } from '../common/affordsCoins.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { TruckCtrl } from './TruckCtrl.ts'
import { TruckData } from './TruckData.ts'
import { Num2Chinese, SMALL_TRUCK_ICON } from './TruckDefine.ts'
import { getTruckCfg, getTruckCount, truckBonuses } from './truckTables.ts'

/** In seconds, while the button is held. */
const REPEAT = { after: 0.5, every: 0.3 }

/**
 * What is shown derives from truckId and the records in TruckData: a choice, a truck event or a
 * change of money leads to doRefresh, which draws the chosen truck anew. upgrade changes nothing
 * here itself; it only sends the request. The new level and exp show once the answer is stored and
 * UpdateTruckUnlock is sent, for which doShown has registered.
 */
export class TruckLvUpWin extends BaseWindow<WinType.TruckLvUpWin, UI_TruckLvUpWin> {
  private truckId = 1

  protected override doInitRes() {
    this.initRes(UI_TruckLvUpWin.URL)
  }

  protected override doInit() {
    const view = UI_TruckLvUpWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_btnExp.m_loaderIcon.url = mainData.getItemSmallIcon(GOLD_ITEM_ID)
    // The interval is passed before the delay: held down, the button pays after 0.5 seconds and
    // then every 0.3. A shorter press never gets that far and pays through onTap.
    view.m_btnExp.onPress = () => TimerManager.scheduleForver(this.upgrade, this, REPEAT.every, REPEAT.after)
    // Rolling out ends the repeats too, so a finger that slides off the button stops spending.
    view.m_btnExp.onRelease = view.m_btnExp.onRollOut = () => TimerManager.unscheduleForTarget(this, this.upgrade)
    view.m_btnExp.onTap = () => this.upgrade()
    // Rows count from 0 and truck ids from 1, here and in onItemTap.
    view.m_listTruck.renderItem = (index, row) => row.setTruckId(index + 1, this.truckId)
    view.m_listTruck.onItemTap = (_row, index) => this.choose(index + 1)
  }

  protected override doShown() {
    for (const change of [EventType.UpdateTruckUnlock, EventType.UpdateTruck, EventType.MoneyChange] as const) {
      EventManager.regEvent(change, this.doRefresh, this)
    }
    this.doRefresh()
  }

  protected override doRefresh() {
    const view = this.contentPane
    const truck = TruckData.getTruckData(this.truckId)
    const row = truck && getTruckCfg(truck.lv)
    // Stands before the early return, so the list gets its rows even when the chosen truck has no
    // record or table row.
    view.m_listTruck.numItems = getTruckCount()
    if (!row) return
    // No row for the following level means that the truck is at the top.
    const next = getTruckCfg(row.level + 1)
    view.m_ctrlState.selectedPage = next ? 'normal' : 'fullLv'
    view.m_txtName.setValues({ no: Num2Chinese[this.truckId] })
    view.m_txtLv.text = row.level
    view.m_loaderLeft.url = SMALL_TRUCK_ICON + row.icon
    view.m_loaderRight.url = next ? SMALL_TRUCK_ICON + next.icon : ''
    view.m_btnExp.m_txtCount.text = formatNumber(row.cost, true)
    view.m_btnExp.grayed = mainData.getCurGold() < row.cost

    // At the top the bar stays as it was filled last.
    const bar = next ? row : (getTruckCfg(row.level - 1) ?? row)
    // The truck's exp counts in the same unit as click, and both are multiplied by the row's exp.
    // With click 10, exp 5 and a truck's exp of 3 the title reads 15/50.
    view.m_processExp.max = bar.click * bar.exp
    view.m_processExp.value = next ? truck.exp * row.exp : view.m_processExp.max
    view.m_processExp.title = `${formatNumber(view.m_processExp.value, true)}/${formatNumber(view.m_processExp.max, true)}`

    // These three arrays are matched by index with the entries of truckBonuses, so their order
    // must agree with it, and a further bonus needs a place in each.
    const now = [view.m_txtMoneyBf, view.m_txtTimeBf, view.m_txtPerBf, view.m_txtTimesBf, view.m_txtEventBf]
    const then = [view.m_txtMoneyAf, view.m_txtTimeAf, view.m_txtPerAf, view.m_txtTimesAf, view.m_txtEventAf]
    const marks = [view.m_upDesc0, view.m_upDesc1, view.m_upDesc2, view.m_upDesc3, view.m_upDesc4]
    const bonuses = truckBonuses(row)
    const better = next ? truckBonuses(next) : bonuses
    for (const [i, bonus] of bonuses.entries()) {
      now[i].text = bonus
      then[i].text = better[i]
      // Only a bonus that changes shows its next value and mark. At the top both lists are the
      // same one, so the whole right side disappears.
      marks[i].visible = then[i].visible = better[i] !== bonus
    }
  }

  /**
   * Trucks are bought in order. With trucks 1 and 2 owned, a tap on 3 opens the purchase, while 4
   * only brings the hint.
   */
  private choose(id: number) {
    if (TruckData.getTruckData(id)) {
      this.truckId = id
      this.doRefresh()
    } else if (TruckData.getTruckData(id - 1)) UIManager.openWin(WinType.TruckUnlockWin, id)
    else toast(CommonText.truck.unlockTips)
  }

  /** One tap's worth. Each step is paid once: the next waits for the answer, so nobody pays past a new level unseen. */
  private upgrade() {
    const truck = TruckData.getTruckData(this.truckId)
    const cost = truck && getTruckCfg(truck.lv)?.cost
    if (!cost) return
    // The key changes with the stored level or exp: after an answer that raises exp from 4 to 5 it
    // is a new one, and the next step can be paid.
    const step = `truck ${truck.id} ${truck.lv} ${truck.exp}`
    if (affordsCoins(cost)) once(step, () => TruckCtrl.requestTruckUpgrade(truck.id))
    else this.hide(true)
  }
}
