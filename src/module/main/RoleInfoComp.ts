/** The strip at the top of the main screen: level, experience, head, coins, diamonds and workers. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_RoleInfoComp } from '../../ui/Main/UI_RoleInfoComp.ts'
import { openShopFor } from '../common/openShopFor.ts'
import type { Gain } from './effects/FlightRequest.ts'
import { worldPosOf } from './effects/FlightRequest.ts'
import { mainData } from './mainData.ts'
import { DIAMOND_ITEM_ID, GetEffectType, GOLD_ITEM_ID, SMALL_HUMAN_ICON_PATH } from './mainDefine.ts'
import { CurrencyCounter } from './role/CurrencyCounter.ts'
import { showExperience } from './role/showExperience.ts'

const REFRESHING = [EventType.UpdateLevel, EventType.UpdateHuman, EventType.ReconnectLogin]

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
    this.m_btnRookie.onTap = () => UIManager.openWin(WinType.RookieWin, this.m_btnRookie.toGlobal({ x: 0, y: 0 }))
  }

  protected override doShown() {
    for (const event of REFRESHING) EventManager.regEvent(event, this.refresh, this)
    EventManager.regEvent(EventType.UpdateExp, this.showLevel, this)
    EventManager.regEvent(EventType.PlayGetExpEffect, this.flyExperience, this)
    EventManager.regEvent(EventType.MoneyChange, change => this.coins.follow(change), this)
    EventManager.regEvent(EventType.PlayGetMoneyEffect, gain => this.coins.fly(gain), this)
    EventManager.regEvent(EventType.DiamondChange, change => this.diamonds.follow(change), this)
    EventManager.regEvent(EventType.PlayGetDiamondEffect, gain => this.diamonds.fly(gain), this)
    EventManager.regEvent(EventType.UpdateIcon, this.showPlayer, this)
    EventManager.regEvent(EventType.changeName, this.showPlayer, this)
    EventManager.regEvent(EventType.ShowMainHouseLvTips, this.showRookieButton, this)
    this.refresh()
  }

  private refresh() {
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
