/** One step of the tutorial: somebody says what to do, a finger shows where, and all else lies in the shade. */
import type { GuideRow } from '../../../tables/generated/Tables.ts'
import { AnimNode } from '../../core/AnimNode.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { arrangeNow, cutHole } from '../../gui/index.ts'
import { UI_GuideTalk } from '../../ui/Guide/UI_GuideTalk.ts'
import { ANIM_FINGER_PATH } from '../main/mainDefine.ts'
import { PEDLAR_IMAGE_PATH } from '../pedlar/PedlarDefine.ts'
import { getPeopleConf } from '../pedlar/pedlarTables.ts'
import { findTarget } from './findTarget.ts'
import { GuideCtrl } from './GuideCtrl.ts'
import { GuideData } from './GuideData.ts'
import { GUIDE_LIGHT_PATH, STEP, type Target } from './GuideDefine.ts'

type Line = GuideRow['talk'][number]

/** On these the player should see the village in full light. */
const IN_THE_LIGHT: number[] = [
  STEP.shakeTree,
  STEP.placeField,
  STEP.placeFieldAgain,
  STEP.finishFirst,
  STEP.finishSecond,
  STEP.ripen,
]
/** Where the talk stands without a target, as a share of the height. */
const REST = { read: 0.54, wait: 0.12 }
const SOWING: number[] = [STEP.sow, STEP.sowAgain]
const SHADE = 0.6
/** Between the talk and the target, with room for the name of what is being placed. */
const GAP = 44
const FINGER_HEIGHT = 130
/** Of the still picture, whose corner is not quite its tip. */
const FINGERTIP = 10
const TAP_SPEED = 0.45
/** Seconds of a finger's way, of its rest at the end, and until it begins anew. */
const WAY = { move: 1, rest: 0.3, fade: 0.15, pause: 0.5 }

export class GuideWin extends BaseWindow<WinType.GuideTalk, UI_GuideTalk> {
  private lines: Line[] = []
  private seconds = 0

  protected override doInitRes() {
    this.initRes(UI_GuideTalk.URL, { widgets: false })
  }

  protected override doInit() {
    const view = UI_GuideTalk.create()
    this.contentPane = view
    cutHole(view.m_mask.m_shade, view.m_mask.m_normalMask)
    view.m_mask.m_shade.onTap = () => GuideCtrl.remind()
    view.m_nextTalkBtn.onTap = () => this.goOn()
    view.m_skipBtn.onTap = () => GuideCtrl.skip()
    const finger = new AnimNode(ANIM_FINGER_PATH, node => node.setSpeed(TAP_SPEED))
    finger.setAnchor(0.2, 0.8)
    view.m_fingerani.node.addChild(finger)
    view.m_ani.node.addChild(new SpineNode(GUIDE_LIGHT_PATH, node => node.play('animation', true)))
  }

  protected override doShown() {
    this.lines = [...(GuideData.getGuideConf(this.step)?.talk ?? [])]
    this.seconds = 0
    TimerManager.scheduleForverByFrame(this.follow, this)
    this.follow(0)
  }

  private get step() {
    return this.params?.step ?? GuideData.guideId
  }

  /** Windows fly and the map slides, so the target is looked for in every frame. */
  private follow(seconds: number) {
    const view = this.contentPane
    const target = findTarget(this.step)
    const isRead = this.step === STEP.countCoins
    this.seconds += seconds
    view.m_guideType.selectedPage = target ? 'point' : isRead ? 'line' : 'wait'
    view.m_mask.m_shade.alpha = isRead || (target && !IN_THE_LIGHT.includes(this.step)) ? SHADE : 0
    // Of two lines, the first is for as long as there is nothing to tap.
    this.say(target ? this.lines.at(-1) : this.lines[0])
    this.cutOut(target)
    if (target) this.pointAt(target)
    this.placeTalk(target)
  }

  private say(line?: Line) {
    const { m_talkTxt, m_peopleImg } = this.contentPane
    const photo = line?.peopleid ? getPeopleConf(line.peopleid)?.photo : undefined
    if (m_talkTxt.text !== (line?.talk ?? '')) m_talkTxt.text = line?.talk ?? ''
    if (photo) m_peopleImg.url = PEDLAR_IMAGE_PATH + photo
  }

  private cutOut(target?: Target) {
    const { m_normalMask: hole } = this.contentPane.m_mask
    const { x, y, width, height } = target?.hole ?? { x: 0, y: 0, width: 0, height: 0 }
    Object.assign(hole, { x, y, width, height })
  }

  private pointAt({ point, end }: Target) {
    const { m_anitype, m_ani, m_fingerani, m_finger, m_guideProduce: seed } = this.contentPane
    m_anitype.selectedPage = end ? 'swipe' : 'tap'
    for (const view of [m_ani, m_fingerani])
      Object.assign(view, { x: point.x - view.width / 2, y: point.y - view.height / 2 })
    if (!end) return
    const { share, alpha } = wayAt(this.seconds)
    const x = point.x + (end.x - point.x) * share
    const y = point.y + (end.y - point.y) * share
    Object.assign(m_finger, { x: x - FINGERTIP, y: y - FINGERTIP, alpha })
    Object.assign(seed, { x: x - seed.width / 2, y: y - seed.height / 2, alpha })
    seed.visible = SOWING.includes(this.step)
  }

  /** On the side of the target that has more room; over the field's picture where the price of the seed stands there. */
  private placeTalk(target?: Target) {
    const { m_talk_Group: talk, m_safeArea } = this.contentPane
    arrangeNow()
    const { y: top, height } = m_safeArea.rectIn()
    talk.y =
      target && !SOWING.includes(this.step)
        ? besideTarget(target, talk.height, height + top) - top
        : height * REST[this.step === STEP.countCoins ? 'read' : 'wait']
  }

  private goOn() {
    if (this.lines.length > 1) this.lines.shift()
    // Until the next frame it still shows, and would take the second touch of a double tap.
    else if (this.step === GuideData.guideId) GuideCtrl.nextStep()
  }
}

function besideTarget({ hole, point }: Target, talkHeight: number, bottom: number) {
  const below = Math.max(hole.y + hole.height, point.y + FINGER_HEIGHT) + GAP
  const above = hole.y - GAP - talkHeight
  return bottom - below - talkHeight > above ? below : above
}

/** How far the finger has come, and how clearly it is seen. */
function wayAt(seconds: number) {
  const { move, rest, fade, pause } = WAY
  const time = seconds % (fade + move + rest + fade + pause)
  const arrived = fade + move + rest
  const share = Math.min(1, Math.max(0, (time - fade) / move))
  return {
    share: share * share * (3 - 2 * share),
    alpha: time < arrived ? Math.min(1, time / fade) : Math.max(0, 1 - (time - arrived) / fade),
  }
}
