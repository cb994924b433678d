/** The entry component: starts the client, drives its timers, and tells it of background and foreground. */
import { EventType, SceneOrder } from './core/Define.ts'
import { EventManager } from './core/EventManager.ts'
import { Core } from './core/initCore.ts'
import { LoaderEx } from './core/LoaderEx.ts'
import { Log } from './core/Log.ts'
import { ResManager } from './core/ResManager.ts'
import { SdkManager } from './core/SdkManager.ts'
import { SensitveWord } from './core/SensitveWord.ts'
import { TimerManager } from './core/TimerManager.ts'
import { UIManager } from './core/UIManager.ts'
import { Component, Engine } from './engine/index.ts'
import { registerLoader } from './gui/index.ts'
import { initMap } from './map/initMap.ts'
import { Module } from './module/initModule.ts'
import { loadingCtrl } from './module/loading/loadingCtrl.ts'
import { Splash } from './module/loading/Splash.ts'
import { loginCtrl } from './module/login/loginCtrl.ts'
import { openFirstScreen } from './module/login/openFirstScreen.ts'
import { TouchEffectCtrl } from './module/TouchEffect/TouchEffectCtrl.ts'

const FRAME_RATE = 30
const CLEAN_UP_SECONDS = 5

export class game extends Component {
  override onLoad() {
    // Catches what `startUp` throws while it runs; a promise that fails later does not pass
    // through here.
    try {
      this.startUp()
    } catch (error) {
      Splash.fail(error)
    }
  }

  override lateUpdate(seconds: number) {
    // TimerManager is given its time here, so its tasks advance with the frames of this component.
    TimerManager.doUpdate(seconds)
  }

  regGameEvent() {
    Engine.events.on('hide', this.onHide, this)
    Engine.events.on('show', this.onShow, this)
  }

  /** The loading view stays until the answer says that the first screen stands. */
  onLoadedCallback() {
    SensitveWord.init()
    const firstScreen = openFirstScreen()
    // Not a task of TimerManager, which every logout empties.
    this.schedule(this.clearCache, CLEAN_UP_SECONDS)
    return firstScreen
  }

  /**
   * Runs every 5 seconds once loading is done: cached windows go before resources.
   */
  clearCache() {
    UIManager.clearCacheWins()
    ResManager.clearCache()
  }

  initBugly() {
    SdkManager.initBugly()
  }

  private startUp() {
    const start = performance.now()
    Engine.frameRate = FRAME_RATE
    this.node.zIndex = SceneOrder.Canvas
    this.initBugly()
    // loginCtrl gets the very list that is run here, so a logout can repeat it. Each `init`
    // therefore has to cope with running again, and the order must stay the same.
    loginCtrl.initialisations = [Core, initMap, Module]
    for (const part of loginCtrl.initialisations) part.init()
    // Kept out of the list above, so repeating the initialisations does not add these listeners a
    // second time.
    this.regGameEvent()
    registerLoader(LoaderEx)
    // The arrow keeps `this` and hands back the answer of `onLoadedCallback`, without which the
    // view could not wait for the first screen.
    loadingCtrl.createView(() => this.onLoadedCallback())
    TouchEffectCtrl.createEffectView()
    // Without an end the measure closes now: it covers the services and the creation of both
    // views, not the loading that goes on afterwards.
    performance.measure('services', { start })
  }

  private onHide() {
    Log.log('======================进入后台======================')
    EventManager.sendEvent(EventType.GamePause)
  }

  private onShow() {
    Log.log('======================返回前台======================')
    EventManager.sendEvent(EventType.GameResume)
  }
}
