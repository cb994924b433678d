/** Shows one stage of the guide over everything else, and reports its end. */
import type { GuideExRow } from '../../../tables/generated/Tables.ts'
import { AnimNode } from '../../core/AnimNode.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { CaptureImgInfo } from '../../core/CaptureImgInfo.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { type Point, type Rect, Screen, Tweens, tween } from '../../engine/index.ts'
import { cutHole, type View } from '../../gui/index.ts'
import { UI_GuideExWin } from '../../ui/GuideAdvise/UI_GuideExWin.ts'
import { GUIDE_LIGHT_PATH } from '../guide/GuideDefine.ts'
import { ANIM_FINGER_PATH } from '../main/mainDefine.ts'
import type { ActionContext } from './GuideActionEx.ts'
import { GuideAdviseCtrl } from './GuideAdviseCtrl.ts'
import { GuideAdviseData } from './GuideAdviseData.ts'
import { GuideActionType, GuideFingerType, GuideMaskType } from './GuideAdviseDefine.ts'
import { GuideExTouch } from './GuideExTouch.ts'
import { GuideSpriteMask } from './GuideSpriteMask.ts'
import { getMoveInfo, getTargetInfo } from './guideTarget.ts'

/** A window may still be filling its list, and a building its picture. */
const PATIENCE_SECONDS = 2
const LINGER_SECONDS = 0.2
const FINGER_SPEED = 0.45
/** From the still finger's upper left corner to its tip. */
const TIP = 10
/** Before a shown drag begins anew. */
const REST_SECONDS = 0.4

interface Run {
  stage: GuideExRow
  context: ActionContext
  /** The finger is shown, and the gesture waited for. */
  isActing: boolean
  rect?: Rect
  /** For how long the target has not been there. */
  missing: number
  /** The target has come to rest on the screen for the first time. */
  onFound?: () => void
}

export class GuideExWin extends BaseWindow<WinType.GuideExWin, UI_GuideExWin> {
  private run?: Run
  private touch!: GuideExTouch
  private roundMask!: GuideSpriteMask
  private capture?: CaptureImgInfo

  protected override doInitRes() {
    this.initRes(UI_GuideExWin.URL)
  }

  protected override doInit() {
    const view = UI_GuideExWin.create()
    this.contentPane = view
    view.m_jump.onTap = () => this.finishGuide()
    view.m_talk.wayOut = view.m_jump
    view.m_light.node.addChild(new SpineNode(GUIDE_LIGHT_PATH, light => light.play('animation', true)))
    const finger = new AnimNode(ANIM_FINGER_PATH, () => finger.setSpeed(FINGER_SPEED))
    // The fingertip lies a fifth of the picture from its upper left corner.
    finger.setAnchor(0.2, 0.8)
    view.m_touchFinger.node.addChild(finger)
    this.roundMask = view.m_mask.node.addChild(new GuideSpriteMask())
    this.touch = new GuideExTouch(view.m_jump)
    this.once('destroyed', () => {
      this.touch.destroy()
      this.capture?.destroyTexture()
    })
  }

  protected override doShown() {
    EventManager.regEvent(EventType.ActiveGuide, this.onGuideActive, this)
    this.reset()
  }

  /** Closed by somebody else, the stage comes again later. */
  protected override doHide() {
    this.touch.clearTouch()
    const wasRunning = !!this.run
    this.run = undefined
    if (wasRunning) GuideAdviseCtrl.putOff()
  }

  private onGuideActive() {
    const stage = GuideAdviseData.getGuideExCfg(GuideAdviseData.activeGuide)
    if (!stage) return
    this.reset()
    const run: Run = { stage, context: { target: stage.target, action: [] }, isActing: false, missing: 0 }
    this.run = run
    this.initGuide(run).catch(error => {
      Log.e(error)
      if (this.run === run) this.finishGuide()
    })
  }

  private async initGuide(run: Run) {
    const { stage, context } = run
    const isOver = () => this.run !== run
    if (!GuideAdviseCtrl.runActionEx(stage.id, context)) return this.finishGuide()
    if (stage.story) await this.showStory(stage.story)
    if (isOver()) return
    this.touch.lockTouch()
    this.contentPane.m_jump.visible = !!stage.skip
    TimerManager.scheduleForverByFrame(this.follow, this)
    for (const step of context.action) {
      await new Promise<void>(step)
      if (isOver()) return
    }
    if (stage.action !== GuideActionType.close) await this.findTarget(run)
    if (isOver()) return
    this.touch.clearTouch()
    await this.contentPane.m_talk.initTalk(stage, run.rect)
    if (isOver()) return
    run.isActing = true
    this.touch.showAction({ stage, rect: run.rect, done: () => this.finishGuide() })
    this.point(run)
  }

  /** One that is broken off from outside puts the stage off. */
  private showStory(id: number) {
    return new Promise<void>(resolve => {
      const callback = (isPlayed = true, isSkipped = false) => (isPlayed || isSkipped ? resolve() : this.hide(true))
      UIManager.openWin(WinType.StorylineStoryDisplayWin, { id, ignoreServer: true, callback })
    })
  }

  private findTarget(run: Run) {
    return new Promise<void>(resolve => {
      run.onFound = resolve
    })
  }

  /** In every frame: windows fly in, and the map slides. */
  private follow(seconds: number) {
    const { run } = this
    if (!run) return
    const { stage, context } = run
    if (context.timeout && context.timeout <= TimeManager.serverTime) return this.finishGuide()
    if (!run.onFound) return
    const { rect, texture } = getTargetInfo(stage, context.target, this.capture)
    if (texture) this.updateTexture(texture)
    if (!rect) return this.miss(run, seconds)
    const isAtRest = isSame(rect, run.rect)
    Object.assign(run, { rect, missing: 0 })
    if (isAtRest) return run.onFound()
    this.touch.updateRect(rect)
    this.contentPane.m_talk.setTalkPos(rect)
    if (run.isActing) this.point(run)
  }

  /** Nothing is pointed at that is not there. */
  private miss(run: Run, seconds: number) {
    run.missing += seconds
    if (run.missing < PATIENCE_SECONDS) return
    Log.log('get target fail:', run.context.target)
    if (run.isActing) this.hide(true)
    else this.finishGuide()
  }

  /** Finger, light and shade. */
  private point({ stage, rect }: Run) {
    const { m_mask, m_light, m_touchFinger, m_clickFinger } = this.contentPane
    const isRound = stage.mask === GuideMaskType.mask
    this.roundMask.active = isRound
    m_mask.visible = stage.mask !== GuideMaskType.none && (!!rect || isRound)
    m_mask.m_shade.visible = !isRound
    cutHole(m_mask.m_shade, stage.mask === GuideMaskType.rect ? m_mask.m_graph : undefined)
    m_mask.m_target.visible = stage.mask === GuideMaskType.img
    if (!rect) return
    Object.assign(m_mask.m_graph, rect)
    const middle = { x: rect.x + rect.width / 2, y: rect.y + rect.height / 2 }
    if (isRound) this.roundMask.setMask(middle)
    const drags = stage.action === GuideActionType.move
    m_touchFinger.visible = stage.finger === GuideFingerType.ani
    m_clickFinger.visible = stage.finger === GuideFingerType.img
    m_light.visible = m_touchFinger.visible && !drags
    for (const view of [m_light, m_touchFinger]) Object.assign(view, middle)
    place(m_clickFinger, middle)
    if (drags) this.drag(m_touchFinger.visible ? m_touchFinger : m_clickFinger, getMoveInfo(stage, rect).point)
  }

  private drag(finger: View, [start, ...way]: (Point & { t: number })[]) {
    Tweens.stopAll(finger)
    const motion = tween(finger).call(() => place(finger, start))
    for (const { x, y, t } of way) motion.to(t, { x: x - TIP, y: y - TIP })
    motion.wait(REST_SECONDS).repeat().start()
  }

  /** The stage's target, as it looks now, over the shade. */
  private updateTexture(capture: CaptureImgInfo) {
    const { m_target } = this.contentPane.m_mask
    if (capture !== this.capture) this.capture?.destroyTexture()
    this.capture = capture
    if (capture.texture) m_target.texture = capture.texture
    Object.assign(m_target, { x: 0, y: 0, width: Screen.width, height: Screen.height })
  }

  /** Until the window closes, or the next stage takes it over, touches are kept away. */
  private finishGuide() {
    const { run } = this
    if (!run) return
    this.reset()
    this.touch.lockTouch()
    TimerManager.scheduleOnce(this.onDelayClose, this, run.stage.delay || LINGER_SECONDS)
    GuideAdviseCtrl.finishGuide(run.stage.id)
  }

  private onDelayClose() {
    this.hide(true)
  }

  private reset() {
    const { m_jump, m_mask, m_talk, m_light, m_touchFinger, m_clickFinger } = this.contentPane
    this.run = undefined
    TimerManager.unscheduleForTarget(this)
    Tweens.stopAll(m_touchFinger)
    Tweens.stopAll(m_clickFinger)
    for (const part of [m_jump, m_mask, m_talk, m_light, m_touchFinger, m_clickFinger]) part.visible = false
    this.touch.clearTouch()
  }
}

const isSame = (a: Rect, b?: Rect) => a.x === b?.x && a.y === b.y && a.width === b.width && a.height === b.height

const place = (finger: View, { x, y }: Point) => Object.assign(finger, { x: x - TIP, y: y - TIP })
