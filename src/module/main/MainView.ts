/** The main screen over the village. The links in `view/` keep its buttons true. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { View } from '../../gui/index.ts'
import { UI_MainView } from '../../ui/Main/UI_MainView.ts'
import { ChatCtrl } from '../chat/ChatCtrl.ts'
import type { FuncEnum } from './mainDefine.ts'
import { bindTaps } from './view/bindTaps.ts'
import { buttonsByFunction } from './view/buttonsByFunction.ts'
import { chimeForMessage } from './view/chimeForMessage.ts'
import { flyButtonOf } from './view/flyButtonOf.ts'
import { GuideHooks } from './view/GuideHooks.ts'

export class MainView extends GuideHooks {
  /** Where the picture of a function flies when it opens. */
  _funcID2Gobj = new Map<FuncEnum, View>()

  protected override doInitRes() {
    this.initRes(UI_MainView.URL)
  }

  protected override doInit() {
    SoundManager.play('Main', 'bgm')
    this.contentPane = UI_MainView.create()
    this._funcID2Gobj = buttonsByFunction(this.contentPane)
    UIManager.flyButtonOf = type => flyButtonOf(type, this)
    EventManager.sendEvent(EventType.EnterMain)
    this.contentPane.m_testGroup.visible = ChatCtrl.isDebug()
    bindTaps(this)
    this.initBadges()
    this.initRightSwitch()
    this.initTaskLight()
  }

  protected override doShown() {
    this.followGains()
    this.followLevels()
    this.followGuide()
    EventManager.regEvent(EventType.AddFriendMsg, chimeForMessage, this)
    this.followButtons()
    this.refreshButtons()
    this.onAutoOpenWin()
    this.checkGuide()
  }
}
