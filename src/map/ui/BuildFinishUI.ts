/** The bubble over a construction, upgrade or repair whose time is up. A tap has the server confirm it. */
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { once } from '../../core/singleTap.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Skeleton } from '../../engine/index.ts'
import { GuideCtrl } from '../../module/guide/GuideCtrl.ts'
import { GuideData } from '../../module/guide/GuideData.ts'
import { buildCtrl } from '../build/buildCtrl.ts'
import { buildData } from '../build/buildData.ts'
import { screenPointOf } from '../build/tutorial.ts'
import { mapMgr } from '../mapMgr.ts'
import { BaseUI } from './BaseUI.ts'

const GUIDE_STEPS = [10028, 10029]
const LOCK_SECONDS = 0.05

export class BuildFinishUI extends BaseUI<number> {
  private isTapped = false
  private locksInput = false
  private hasAdvancedGuide = false

  protected override _onLoad() {
    this.uiNode.on('click', this.onTap, this)
    EventManager.regEvent(EventType.ShowGuide, this.showGuide, this)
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

  /** After a refusal the bubble stays for another tap, which must not skip a step of the tutorial. */
  private finish() {
    this.isTapped = false
    if (!GuideData.guideFinish && !this.hasAdvancedGuide) GuideCtrl.nextStep()
    this.hasAdvancedGuide = true
    once(`build ${this.params}`, () => buildCtrl.reqFinishBuild(this.params))
  }

  private lockInput() {
    if (!UIManager.isWinRegistered(WinType.GuideMask)) return
    this.locksInput = true
    UIManager.openWin(WinType.GuideMask, { canSkip: false })
    TimerManager.scheduleOnce(this.unlockInput, this, LOCK_SECONDS)
  }

  private unlockInput() {
    if (this.locksInput) UIManager.closeWin(WinType.GuideMask)
    this.locksInput = false
  }

  private showGuide(step?: number) {
    if (!GUIDE_STEPS.includes(step || GuideData.guideId)) return
    const { width, height } = this.uiNode
    const { x, y } = screenPointOf(this.uiNode)
    UIManager.openWin(WinType.GuideTalk, { posList: [{ x, y: y - height / 2 }], width, height })
  }
}
