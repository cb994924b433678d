/** The strip over the village: who the player is, what the player owns, and the way out. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TextManager } from '../../core/TextManager.ts'
import { UI_HomePage } from '../../ui/Main/UI_HomePage.ts'
import { mainCtrl } from './mainCtrl.ts'
import { mainData } from './mainData.ts'

/**
 * Shows the player's head, name, level, experience and money, and offers the logout. Each event in
 * this list leads to the same refresh, which reads everything anew from mainData, so no handler
 * depends on what an event carries. A value added to the strip needs its change event here, or it
 * stays old until another event comes.
 */
const CHANGES = [
  EventType.changeName,
  EventType.UpdateIcon,
  EventType.UpdateLevel,
  EventType.UpdateExp,
  EventType.MoneyChange,
  EventType.DiamondChange,
  EventType.ReconnectLogin,
  EventType.MainUISwitch,
]

export class HomePage extends BaseWindow<WinType.MainWin, UI_HomePage> {
  protected override doInitRes() {
    this.initRes(UI_HomePage.URL)
  }

  protected override doInit() {
    this.contentPane = UI_HomePage.create()
    this.contentPane.m_logout.onTap = () => mainCtrl.logoutGame()
  }

  protected override doShown() {
    for (const event of CHANGES) EventManager.regEvent(event, this.refresh, this)
    this.refresh()
  }

  private refresh() {
    const { nickName, level, exp } = mainData.playerInfo
    const { m_strip, m_head, m_name, m_level, m_exp, m_coins, m_diamonds } = this.contentPane
    const needed = mainData.getLvConf(level.value)?.exp
    // The strip hides together with the main screen's buttons, which is why MainUISwitch is among
    // the events.
    m_strip.visible = mainCtrl.isShowMainUI
    m_head.url = mainData.getPlayerHead() ?? ''
    m_name.text = nickName.value
    m_level.text = String(level.value)
    // The last level needs no more experience: its bar is full.
    m_exp.max = needed || 1
    // With 500 needed and 120 gained the bar stands at 120 of 500; with 0 or no configuration it
    // stands at 1 of 1, which also keeps the maximum above zero.
    m_exp.value = needed ? exp.value : 1
    m_coins.m_count.text = TextManager.formatNumber(mainData.getCurGold())
    m_diamonds.m_count.text = TextManager.formatNumber(mainData.getCurDiamond())
  }
}
