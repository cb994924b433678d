/** The bubble over a construction, upgrade or repair whose time is up. A tap has the server confirm it. */
import { WinStack, WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { once } from '../../core/singleTap.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Skeleton } from '../../engine/index.ts'
import { buildCtrl } from '../build/buildCtrl.ts'
import { buildData } from '../build/buildData.ts'
import { mapMgr } from '../mapMgr.ts'
import { BaseUI } from './BaseUI.ts'

const LOCK_SECONDS = 0.05

export class BuildFinishUI extends BaseUI<number> {
  private isTapped = false
  private locksInput = false

  protected override _onLoad() {
    this.uiNode.on('click', this.onTap, this)
  }

  protected override _onDestroy() {
    this.unlockInput()
  }

  private onTap() {
    const skeleton = this.uiNode.find('spine')?.getComponent(Skeleton)
    if (this.isTapped || !skeleton) return
    this.isTapped = true
    mapMgr.overlays.hideArrowNode()
    SoundManager.play('Build', 'open', 'level')
    skeleton.play('click', { track: 1, onComplete: () => this.finish() })
    // Out of view it would stop half-way, and never ask.
    mapMgr.layers.QuadTree.forget(this.node)
    if (buildData.getBuildMainHouseData()?.buildId === this.params) this.lockInput()
  }

  /** After a refusal the bubble stays for another tap. */
  private finish() {
    this.isTapped = false
    once(`build ${this.params}`, () => buildCtrl.reqFinishBuild(this.params))
  }

  private lockInput() {
    // A guide that runs must not be covered, and keeps touches away itself.
    if (UIManager.getWinList().some(win => win.winStack === WinStack.Guide)) return
    this.locksInput = true
    UIManager.openWin(WinType.GuideMask)
    TimerManager.scheduleOnce(this.unlockInput, this, LOCK_SECONDS)
  }

  private unlockInput() {
    if (this.locksInput) UIManager.closeWinAlone(WinType.GuideMask)
    this.locksInput = false
  }
}
