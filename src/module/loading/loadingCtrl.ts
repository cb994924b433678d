/** Makes the loading views, and watches for a new version while an app runs. */
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { getCanvas } from '../../core/getCanvas.ts'
import { HttpUtil } from '../../core/HttpUtil.ts'
import { Log } from '../../core/Log.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UINode } from '../../core/UINode.ts'
import { Align, type Node, Platform } from '../../engine/index.ts'
import { Native } from '../../native/Native.ts'
import { loadingBG } from './loadingBG.ts'
import { loadingData } from './loadingData.ts'
import { loadingMapBg } from './loadingMapBg.ts'
import { loadingView } from './loadingView.ts'
import { Splash } from './Splash.ts'

class LoadingController {
  /** Seconds between two looks at the version file. */
  checkTime = 600
  checkStart = false
  /** Stays set once the player has been asked to restart. */
  checking = false

  init() {
    TimerManager.scheduleForver(this.checkUpdate, this, this.checkTime)
  }

  /** `callback` runs when the preload has finished. If it answers a promise, the view stays until that is kept. */
  createView(callback: () => unknown) {
    const view = fullScreen(
      'prefab/loading/loadingUI',
      ui =>
        Object.assign(ui.addComponent(loadingView), { callback, onVersionKept: () => this.startCheckUpdateTimer() }),
      () => Splash.fail('the loading view is missing'),
    )
    getCanvas().addChild(view)
  }

  /** The scrolling landscape, for the caller to attach. */
  createBG() {
    return fullScreen('prefab/loading/list_bg', ui => ui.addComponent(loadingBG))
  }

  /** Covers everything while a village is built. The caller destroys it. */
  createLoadMapBg() {
    return getCanvas().addChild(fullScreen('prefab/loading/loadmapUI', ui => ui.addComponent(loadingMapBg)))
  }

  startCheckUpdateTimer() {
    if (Native.isApp) this.checkStart = true
  }

  checkUpdate() {
    const { remoteVersionUrl } = loadingData
    if (this.checking || !this.checkStart || !remoteVersionUrl) return
    this.checking = true
    HttpUtil.httpGet(remoteVersionUrl, (ok, text) => {
      const version = ok && versionIn(text)
      if (version && version !== loadingData.remoteVer) this.askToRestart()
      else this.checking = false
    })
  }

  private askToRestart() {
    UIManager.openWin(WinType.NotifyWin, {
      content: CommonText.Tips.newVersion,
      blank: false,
      sure: () => TimerManager.scheduleOnce(Platform.restart, this),
    })
  }
}

function fullScreen(path: string, onLoaded: (ui: Node) => void, onFailed?: () => void) {
  const view = new UINode(path, (node, ok) => (ok ? onLoaded(node.getChildByName('ui')!) : onFailed?.()))
  view.addComponent(Align)
  return view
}

function versionIn(text = ''): unknown {
  try {
    return JSON.parse(text).version
  } catch {
    Log.w('The version file is damaged; it is read again later.')
  }
}

export const loadingCtrl = new LoadingController()
