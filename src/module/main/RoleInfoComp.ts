/** The strip at the top of the main screen: level, experience, head, coins, diamonds and workers. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { dynamicChange } from '../../core/text/dynamicChange.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Loader, TextView, Transition } from '../../gui/index.ts'
import { UI_RoleInfoComp } from '../../ui/Main/UI_RoleInfoComp.ts'
import { BagData } from '../bag/BagData.ts'
import { openShopFor } from '../common/openShopFor.ts'
import type { CurrencyChange } from './ctrl/applyPushes.ts'
import { type Gain, worldPosOf } from './effects/FlightRequest.ts'
import { mainData } from './mainData.ts'
import { DIAMOND_ITEM_ID, GetEffectType, GOLD_ITEM_ID, PackSourceType, SMALL_HUMAN_ICON_PATH } from './mainDefine.ts'
import { showExperience } from './showExperience.ts'

/**
 * Shows the player's state from mainData and leaves each currency to a CurrencyCounter. Events
 * registered on showing drive the updates, and doRefresh redraws the whole strip. A currency gain
 * or experience gain goes out as a PlayGetEffect event with a target position and a callback, and
 * the callback updates the label when the flight ends. The counters expect the bag to hold the new
 * amount before a change is announced, since they work out the old one by subtracting the change.
 */
export class RoleInfoComp extends BaseComp(UI_RoleInfoComp) {
  private coins!: CurrencyCounter
  private diamonds!: CurrencyCounter

  protected override doInit() {
    this.coins = new CurrencyCounter({
      itemNo: GOLD_ITEM_ID,
      flight: GetEffectType.Gold,
      icon: this.m_gold,
      label: this.m_gold_num,
      bump: this.m_gold_bump,
    })
    this.diamonds = new CurrencyCounter({
      itemNo: DIAMOND_ITEM_ID,
      flight: GetEffectType.Diamond,
      icon: this.m_diamond,
      label: this.m_diamond_num,
      bump: this.m_diamond_bump,
    })
    this.m_people.url = SMALL_HUMAN_ICON_PATH
    this.m_player.onTap = this.m_loaderTouch.onTap = () => UIManager.openWin(WinType.UnlockProduceWin)
    this.m_currency1.onTap = () => openShopFor(GOLD_ITEM_ID)
    this.m_currency2.onTap = () => openShopFor(DIAMOND_ITEM_ID)
    // The button's corner in global coordinates becomes the window's parameter, from which the
    // bubble finds its place.
    this.m_btnRookie.onTap = () => UIManager.openWin(WinType.RookieWin, this.m_btnRookie.toGlobal({ x: 0, y: 0 }))
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdateLevel, this.doRefresh, this)
    EventManager.regEvent(EventType.UpdateHuman, this.doRefresh, this)
    EventManager.regEvent(EventType.UpdateExp, this.showLevel, this)
    EventManager.regEvent(EventType.PlayGetExpEffect, this.flyExperience, this)
    // The arrow function keeps the counter as the receiver, while the registration itself belongs
    // to this component.
    EventManager.regEvent(EventType.MoneyChange, change => this.coins.follow(change), this)
    EventManager.regEvent(EventType.PlayGetMoneyEffect, gain => this.coins.fly(gain), this)
    EventManager.regEvent(EventType.DiamondChange, change => this.diamonds.follow(change), this)
    EventManager.regEvent(EventType.PlayGetDiamondEffect, gain => this.diamonds.fly(gain), this)
    EventManager.regEvent(EventType.UpdateIcon, this.showPlayer, this)
    EventManager.regEvent(EventType.changeName, this.showPlayer, this)
    EventManager.regEvent(EventType.ShowMainHouseLvTips, this.showRookieButton, this)
    // Draws once after registering, to catch up with whatever changed before these listeners
    // existed.
    this.doRefresh()
  }

  protected override doRefresh() {
    this.showLevel()
    this.coins.showNow()
    this.diamonds.showNow()
    this.m_p_num_text.text = `${mainData.getCanUseHuman()}/${mainData.playerInfo.humanLimit.value}`
    this.showPlayer()
    this.showRookieButton()
  }

  private showLevel() {
    this.m_lv_text.text = formatNumber(mainData.playerInfo.level.value)
    showExperience(this.m_lv_bar)
  }

  private showPlayer() {
    this.m_player.url = mainData.getPlayerHead() ?? ''
    this.m_name.text = mainData.playerInfo.nickName.value
  }

  private showRookieButton() {
    this.m_btnRookie.visible = !!mainData.getCurRookieBuff()
  }

  private flyExperience({ num = 0, fromPos }: Gain) {
    const finishCB = () => {
      // A flight can end after the strip has been hidden. Nothing is lost by leaving then, as the
      // next showing redraws the level.
      if (!this.shown) return
      this.showLevel()
      this.m_exp_bump.play()
    }
    const worldPos = worldPosOf(this.m_lv_text)
    EventManager.sendEvent(EventType.PlayGetEffect, {
      getEffectType: GetEffectType.Exp,
      num,
      fromPos,
      worldPos,
      finishCB,
    })
  }
}

interface CounterParts {
  itemNo: number
  flight: GetEffectType.Gold | GetEffectType.Diamond
  icon: Loader
  label: TextView
  bump: Transition
}

/** Longer than a flight. One that never lands, as while the overlay loads, must not leave an old amount. */
const PATIENCE_SECONDS = 2

/** Coins or diamonds: a loss is counted down at once, a gain when it has flown in. */
class CurrencyCounter {
  /** What the label shows, or is counting to. */
  private amount = 0

  /**
   * The label's hidden event drops the pending timer of fly, so no count starts on a label nobody
   * sees.
   */
  constructor(private readonly parts: CounterParts) {
    parts.icon.url = mainData.getItemSmallIcon(parts.itemNo)
    parts.label.on('hidden', () => TimerManager.unscheduleForTarget(this))
  }

  /**
   * Sets the label to the owned amount without a visible count, as start and end are the same.
   */
  showNow() {
    // Takes the place of a count that is still on its way to an older amount.
    this.countFrom(this.owned)
    this.parts.label.text = formatNumber(this.amount, true)
  }

  /**
   * The bag already holds the result, so the start is found backwards: after spending 80 with 500
   * left, the count runs from 500 + 80 = 580 down to 500. Source type 60 counts up in the same way
   * without a flight. A change of 0 just redraws the amount.
   */
  follow({ changeValue, changeType }: CurrencyChange) {
    if (changeValue === 0) this.showNow()
    else if (changeValue < 0 || changeType === PackSourceType.Pack_Source_Type60)
      this.countFrom(this.owned - changeValue)
    else this.fly({ num: changeValue })
  }

  fly({ num = 0, fromPos }: Gain) {
    const { flight: getEffectType, icon } = this.parts
    // Each new flight restarts the wait, so an earlier timer cannot show the full amount while
    // this one is still under way.
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleOnce(this.showNow, this, PATIENCE_SECONDS)
    const finishCB = () => this.land(num)
    EventManager.sendEvent(EventType.PlayGetEffect, {
      getEffectType,
      num,
      fromPos,
      worldPos: worldPosOf(icon),
      finishCB,
    })
  }

  /**
   * Read from the bag on each use; the field amount only remembers where the label is heading.
   */
  private get owned() {
    return BagData.getItemCountByItemNo(this.parts.itemNo)
  }

  /**
   * Example: the label shows 100, then gains of 30 and 20 bring the bag to 150. When the 30 lands,
   * the start is max(150 - 30, 100) = 120 and the label counts to 150. When the 20 lands, amount
   * is already 150, so the start is max(130, 150) = 150 and the label stays. The inner minimum
   * keeps the start from exceeding what is owned.
   */
  private land(gain: number) {
    if (!this.parts.label.shown) return
    this.parts.bump.play()
    // The label may have the gain already, from a flight that landed earlier. It must not dip.
    this.countFrom(Math.max(this.owned - gain, Math.min(this.amount, this.owned)))
  }

  private countFrom(start: number) {
    // The target is stored before the count runs, so a landing in the middle of it compares with
    // the final amount, not with the digits on screen.
    this.amount = this.owned
    dynamicChange(this.parts.label, start, this.amount)
  }
}
