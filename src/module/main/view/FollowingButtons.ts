/** The part of the main screen that says when its buttons are brought up to date: at each showing, and on which events. */
import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { TaskBar } from './TaskBar.ts'

/**
 * Gives the screen two ways to bring its buttons up to date. refreshButtons runs a long row of
 * refreshes in one go, while followButtons ties single refreshes to the events after which they
 * must run again. A reconnection leads back to the whole row. The registrations pass the screen as
 * target, since the methods are handed over unbound. The declaration gives UpdateRankIcon a
 * boolean payload, so that its handler can be type-checked.
 */
declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    /** Whether the season is open. */
    [EventType.UpdateRankIcon]: boolean
  }
}

export class FollowingButtons extends TaskBar {
  onEventUpdateLevel() {
    this.updateStationIcons()
    this.beckonToBuild()
  }

  protected refreshButtons() {
    this.forgetClaim()
    this._checkActiveRP()
    this.applyMainUISwitch()
    this.showLowerLeft()
    this.showRightTop()
    this.showLeftTop()
    this._unlockFuncBtns()
    this.showViewMode()
    this.checkGiftBag()
    this._taskChange()
    this._changeStoreVisible()
    this._resetConstrutingVisible()
    this.updateStationIcons()
    this.updateTimeLimitTask()
    this.onRealNameVerify()
  }

  protected followButtons() {
    this.follow(this.applyMainUISwitch, EventType.MainUISwitch)
    this.follow(this.checkGiftBag, EventType.MainUISwitch, EventType.UpDateGiftBag)
    this.follow(this.showTestGroup, EventType.OpenGM)
    this.follow(
      this._updateLTBtnVisible,
      EventType.UpdateMainViewLtShow,
      EventType.ActivityOpen,
      EventType.ActivityClose,
    )
    this.follow(this.onRealNameVerify, EventType.RealNameVerify)
    this.follow(this._taskChange, EventType.TaskUpdate)
    this.follow(this.onEventUpdateLevel, EventType.UpdateLevel)
    // Both the stock and the capacity decide how much room is left, so a change of either has to
    // reach the warning.
    this.follow(this._changeStoreVisible, EventType.updateStorehouseData, EventType.updateStorehouseCapcity)
    // Goods that were collected in a building's window came while the warning could not show.
    this.follow(this._changeStoreVisible, EventType.UIStackEmpty)
    // Goods moving in the bag or the storehouse refresh both station icons; the two events after
    // this one refresh a single icon each.
    this.follow(this.updateStationIcons, EventType.UpdataBagItem, EventType.updateStorehouseData)
    this.follow(this.updateTruckIconState, EventType.UpdateMainTruckIcon)
    this.follow(this.updateTrainIconState, EventType.UpdateMainTrainIcon)
    this.follow(this.onChargeFinish, EventType.RechargeResult)
    this.follow(this.onExchange, EventType.ShowExchangeReward)
    this.follow(this.placeNavigation, EventType.MapPositionChange)
    this.follow(this.updateTimeLimitTask, EventType.TaskTimeLimitUpdate)
    this.follow(this._resetConstrutingVisible, EventType.ConstructingNumChange)
    this.follow(this.onBuildCreate, EventType.BuildCreate)
    // A reconnection replaces the models without their events.
    this.follow(this.refreshButtons, EventType.ReconnectLogin)
    // These two are registered directly because their handlers take the event's payload, and
    // follow accepts only functions that need no argument.
    EventManager.regEvent(EventType.UpdateRankIcon, this.updateRankIcon, this)
    EventManager.regEvent(EventType.RedPoint, this.onRedPoint, this)
  }

  private showTestGroup() {
    this.contentPane.m_testGroup.visible = true
  }

  /**
   * Makes one registration for each event, so a refresh with three events is registered three
   * times. An event may also be named in several calls, as MainUISwitch is, to run different
   * refreshes.
   */
  private follow(refresh: () => void, ...events: EventType[]) {
    for (const event of events) EventManager.regEvent(event, refresh, this)
  }
}
