/** Follows fingers and the wheel on the map: drag, glide, pinch, tap and long press. */
import { TimerManager } from '../../core/TimerManager.ts'
import { distance, type Point, type Touch, type Wheel } from '../../engine/index.ts'
import { GuideData } from '../../module/guide/GuideData.ts'
import type { MapManager } from '../mapMgr.ts'

/** Design pixels that a finger may wander and still tap. */
const TAP_RADIUS = 10
const LONG_PRESS_SECONDS = 1
const ZOOM_BY_WHEEL_PIXEL = 0.9985
/** A finger that rested longer before it lifted has put the map down. */
const FLICK_MILLISECONDS = 100
const GLIDE_STEPS = 100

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

export class MapTouch {
  /** None for a finger that came down before touch was turned off: it does nothing more. */
  private gesture?: Gesture

  constructor(private readonly map: Pick<MapManager, 'layers' | 'overlays' | 'camera' | 'taps'>) {}

  enableMapTouch() {
    this.listen('on')
  }

  disableMapTouch() {
    this.gesture = undefined
    this.map.taps.endLongPress()
    this.stopMapSlip()
    this.listen('off')
  }

  /** Moves the map on by itself for that many frames, or until `stopMapSlip`. */
  slip(step: () => void, frames: number) {
    TimerManager.scheduleByFrame(step, this, frames)
  }

  /** Ends a glide, the zoom after a slide, and the wait for a long press. */
  stopMapSlip() {
    TimerManager.unscheduleForTarget(this)
  }

  /** The finger of a long press, for whoever follows it from now on: it no longer pans or taps. */
  handOverFinger() {
    const touch = this.gesture?.touch
    this.gesture = undefined
    this.map.taps.endLongPress()
    return touch
  }

  onMapTouchStart(touch: Touch) {
    if (touch.target !== this.map.layers.mapNode) return
    const isAlone = touch.all.length < 2
    this.gesture = { touch, hasMoved: !isAlone }
    this.stopMapSlip()
    this.map.taps.endLongPress()
    if (isAlone) TimerManager.scheduleOnce(() => this.map.taps.longPress(touch.point), this, LONG_PRESS_SECONDS)
  }

  onMapTouchMove(touch: Touch) {
    const { gesture } = this
    if (touch.target !== this.map.layers.mapNode || !gesture) return
    if (distance(touch.point, touch.startPoint) > TAP_RADIUS) {
      gesture.hasMoved = true
      this.stopMapSlip()
      this.map.overlays.hideArrowNode()
      this.map.taps.endLongPress()
    }
    // The tutorial keeps the map still, but a drag is no tap there either.
    if (!GuideData.guideFinish) return
    const isAlone = touch.all.length < 2
    gesture.lastMove = isAlone ? { delta: touch.delta, time: Date.now() } : undefined
    if (isAlone) this.map.camera.moveMap(touch.delta)
    else this.pinch(touch.all[0], touch.all[1])
  }

  onMapTouchEnd(touch: Touch) {
    const { gesture } = this
    if (touch.target !== this.map.layers.mapNode || !gesture) return
    const wasLongPress = this.map.taps.isLongPress
    this.onMapTouchCancel(touch)
    if (gesture.hasMoved) this.glide(gesture)
    else if (!wasLongPress) this.map.taps.tap(touch.point)
  }

  onMapTouchCancel(touch: Touch) {
    if (touch.target !== this.map.layers.mapNode) return
    this.stopMapSlip()
    this.map.taps.endLongPress()
  }

  onMapWheel({ point, delta }: Wheel) {
    if (!GuideData.guideFinish) return
    const { camera } = this.map
    this.stopMapSlip()
    camera.scaleMap(camera.scale * ZOOM_BY_WHEEL_PIXEL ** delta, point)
  }

  private listen(how: 'on' | 'off') {
    const node = this.map.layers.mapNode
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
    const { camera } = this.map
    const held = camera.convertViewToPixelPos(between(before(a), before(b)))
    camera.pin(held, between(a.point, b.point), camera.scale * growth)
  }

  /** The way that the map goes on after a flick: a hundred steps, each a little shorter than the last. */
  private glide({ lastMove }: Gesture) {
    const milliseconds = lastMove ? Date.now() - lastMove.time : Infinity
    if (!lastMove || milliseconds > FLICK_MILLISECONDS) return
    const pace = 0.5 / Math.max(milliseconds, 1) / GLIDE_STEPS
    let left = GLIDE_STEPS
    const step = () => {
      const share = pace * left--
      this.map.camera.moveMap({ x: lastMove.delta.x * share, y: lastMove.delta.y * share })
    }
    this.slip(step, GLIDE_STEPS)
  }
}
