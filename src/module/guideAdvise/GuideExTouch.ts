/** Lies over all screens while a stage of the guide runs, and lets only those touches through that it asks for. */

import type { GuideExRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { SceneOrder, WinStack } from '../../core/Define.ts'
import { Utils } from '../../core/Utils.ts'
import { Align, distance, Node, type Point, type Rect, rectContains, Scene, type Touch } from '../../engine/index.ts'
import { Root, type View } from '../../gui/index.ts'
import { GuideActionType } from './GuideAdviseDefine.ts'
import { getMoveInfo } from './guideTarget.ts'

/** A finger that goes further has dragged the map or a list, and opened nothing. */
const TAP_REACH = 24
/** The part of the way that a drag must have gone. */
const ENOUGH = 0.3

interface Gesture {
  stage: GuideExRow
  rect?: Rect
  done(): void
}

export class GuideExTouch {
  private readonly node = Scene.addChild(new Node('guideTouchLayer'), SceneOrder.Guide)
  private gesture?: Gesture
  private counted?: Touch

  constructor(private readonly skipButton: View) {
    this.node.active = false
    this.node.addComponent(Align)
    this.node.on('touchStart', this.onTouchBegin, this)
    this.node.on('touchEnd', this.onTouchEnd, this)
    // Only who listens is hit, and the wheel must not reach the map either.
    this.node.on('wheel', () => {})
  }

  /** Until the gesture is made. */
  showAction(gesture: Gesture) {
    this.lockTouch()
    this.gesture = gesture
    this.node.swallowsTouches = !gesture.stage.through
  }

  updateRect(rect: Rect) {
    if (this.gesture) this.gesture.rect = rect
  }

  /** Only the skip button can be reached. */
  lockTouch() {
    this.clearTouch()
    this.node.swallowsTouches = true
    this.node.active = true
  }

  /** Touches go to the game. */
  clearTouch() {
    this.gesture = this.counted = undefined
    this.node.active = false
  }

  destroy() {
    this.node.destroy()
  }

  private onTouchBegin(touch: Touch) {
    const { gesture } = this
    const place = Utils.convertVec2(touch.point)
    const isFree =
      isIn(this.skipButton.shown ? this.skipButton.rectIn() : undefined, place) || isAboveGuide(touch.point)
    const isOnTarget = !isFree && isIn(gesture?.rect, place)
    const isAnywhere = !isFree && gesture?.stage.action === GuideActionType.close
    touch.swallow = !isFree && !isOnTarget && (isAnywhere || !gesture?.stage.through)
    const counts = isOnTarget || isAnywhere || (!isFree && !!gesture?.stage.anywhere_close)
    this.counted = counts ? touch : undefined
  }

  private onTouchEnd(touch: Touch) {
    const { gesture, counted } = this
    this.counted = undefined
    if (gesture && touch === counted && isMade(gesture, touch)) gesture.done()
  }
}

function isMade({ stage, rect }: Gesture, { startPoint, point }: Touch) {
  const way = distance(startPoint, point)
  if (stage.action !== GuideActionType.move || !rect) return way <= TAP_REACH
  const { point: places } = getMoveInfo(stage, rect)
  return way >= ENOUGH * distance(places[0], places[places.length - 1])
}

const isIn = (rect: Rect | undefined, point: Point) => !!rect && rectContains(rect, point)

/** The server's notices and the sign of a lost line stay in reach. */
function isAboveGuide(point: Point) {
  let view = Root.instance.layer.pointer.viewAt(point)
  while (view && !(view instanceof BaseWindow)) view = view.parent ?? undefined
  return !!view && view.winStack > WinStack.Guide
}
