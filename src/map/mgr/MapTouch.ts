/** The part of `mapMgr` that follows fingers and the wheel: pans, glides, pinches, taps and long presses. */
import { TimerManager } from '../../core/TimerManager.ts'
import { distance, type Point, type Touch, type Wheel } from '../../engine/index.ts'
import { GuideData } from '../../module/guide/GuideData.ts'
import { MapMode } from '../mapDefine.ts'
import { Glide } from './camera/Glide.ts'
import { MapTaps } from './MapTaps.ts'

/** Design pixels that a finger may wander and still tap. */
const TAP_RADIUS = 10
const LONG_PRESS_SECONDS = 1
const ZOOM_BY_WHEEL_PIXEL = 0.9985

/** From a finger's arrival on the map until the next one's. */
interface Gesture {
  touch: Touch
  /** It has wandered, or is part of a pinch: it no longer taps. */
  hasMoved: boolean
  /** Of a single finger. */
  lastMove?: { delta: Point; time: number }
}

const between = (a: Point, b: Point) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 })
const before = ({ point, delta }: Touch) => ({ x: point.x - delta.x, y: point.y - delta.y })

export class MapTouch extends MapTaps {
  /** None for a finger that came down before touch was turned off: it does nothing more. */
  private gesture?: Gesture

  enableMapTouch() {
    this.listen('on')
  }

  disableMapTouch() {
    this.gesture = undefined
    this.endLongPress()
    this.stopMapSlip()
    this.listen('off')
  }

  /** Ends a glide, the zoom after a slide, and the wait for a long press. */
  stopMapSlip() {
    TimerManager.unscheduleForTarget(this)
  }

  /** The finger of a long press, for whoever follows it from now on: it no longer pans or taps. */
  handOverFinger() {
    const touch = this.gesture?.touch
    this.gesture = undefined
    this.endLongPress()
    return touch
  }

  onMapTouchStart(touch: Touch) {
    if (touch.target !== this.mapNode) return
    const isAlone = touch.all.length < 2
    this.gesture = { touch, hasMoved: !isAlone }
    this.stopMapSlip()
    this.endLongPress()
    if (!isAlone || this.MapMode !== MapMode.normal) return
    TimerManager.scheduleOnce(() => this.longPress(touch.point), this, LONG_PRESS_SECONDS)
  }

  onMapTouchMove(touch: Touch) {
    const { gesture } = this
    if (touch.target !== this.mapNode || !gesture || !GuideData.guideFinish) return
    if (distance(touch.point, touch.startPoint) > TAP_RADIUS) {
      gesture.hasMoved = true
      this.stopMapSlip()
      this.hideArrowNode()
      this.endLongPress()
    }
    const isAlone = touch.all.length < 2
    gesture.lastMove = isAlone ? { delta: touch.delta, time: Date.now() } : undefined
    if (isAlone) this.moveMap(touch.delta)
    else this.pinch(touch.all[0], touch.all[1])
  }

  onMapTouchEnd(touch: Touch) {
    const { gesture } = this
    if (touch.target !== this.mapNode || !gesture) return
    const wasLongPress = !!this._touchCDUI
    this.onMapTouchCancel(touch)
    if (gesture.hasMoved) this.glide(gesture)
    else if (!wasLongPress) this.tap(touch.point)
  }

  onMapTouchCancel(touch: Touch) {
    if (touch.target !== this.mapNode) return
    this.stopMapSlip()
    this.endLongPress()
  }

  onMapWheel({ point, delta }: Wheel) {
    if (!GuideData.guideFinish) return
    this.stopMapSlip()
    this.scaleMap(this.scale * ZOOM_BY_WHEEL_PIXEL ** delta, point)
  }

  private listen(how: 'on' | 'off') {
    const node = this.mapNode
    node?.[how]('touchStart', this.onMapTouchStart, this)
    node?.[how]('touchMove', this.onMapTouchMove, this)
    node?.[how]('touchEnd', this.onMapTouchEnd, this)
    node?.[how]('touchCancel', this.onMapTouchCancel, this)
    node?.[how]('wheel', this.onMapWheel, this)
  }

  /** What lay between the fingers stays between them. */
  private pinch(a: Touch, b: Touch) {
    const spanBefore = distance(before(a), before(b))
    const growth = spanBefore ? distance(a.point, b.point) / spanBefore : 1
    const held = this.convertViewToPixelPos(between(before(a), before(b)))
    this.pin(held, between(a.point, b.point), this.scale * growth)
  }

  private glide({ lastMove }: Gesture) {
    const glide = lastMove && Glide.after(lastMove.delta, Date.now() - lastMove.time)
    if (!glide) return
    const goOn = () => {
      const step = glide.nextStep()
      if (step) this.moveMap(step)
      else this.stopMapSlip()
    }
    TimerManager.scheduleForverByFrame(goOn, this)
  }
}
