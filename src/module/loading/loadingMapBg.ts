/** The cover over a village that is being built. Its prefab keeps all touches from the map. */
import { BridgeMgr } from '../../core/BridgeMgr.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { Component, Label } from '../../engine/index.ts'
import { loadingBG } from './loadingBG.ts'
import { showProgress } from './showProgress.ts'

const FRAMES_TO_FULL = 5

export class loadingMapBg extends Component {
  override onLoad() {
    this.node.find('list_bg')!.addComponent(loadingBG)
    BridgeMgr.regEvent('sdk.login.logout.result', this.remove, this)
  }

  override start() {
    this.show(0.5)
    TimerManager.scheduleOnceByFrame(() => this.show(1), this, FRAMES_TO_FULL)
  }

  override onDestroy() {
    TimerManager.unscheduleForTarget(this)
    BridgeMgr.delAllEvent(this)
  }

  private show(share: number) {
    showProgress(this.node.find('progress')!, share)
    this.node.find('progress/percent')!.getComponent(Label)!.text = `${Math.ceil(100 * share)}/100`
  }

  private remove() {
    this.node.parent?.destroy()
  }
}
