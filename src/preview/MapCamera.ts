/** Moves and scales the map's node by drag, pinch and wheel, and keeps the view inside the scenery. */
import { SCENERY } from '../../map/geometry.ts'
import { Component, type Point, Screen, type Touch, type Wheel } from '../engine/index.ts'

const SCALES = { least: 0.35, most: 2.6 }
/** A glide loses two thirds of its speed in this time. */
const GLIDE_SECONDS = 0.3
/** Design pixels a second. */
const STANDSTILL = 10
/** The speed of a flick is that of the finger's last milliseconds. */
const FLICK_TIME = 100
const ZOOM_BY_WHEEL_PIXEL = 0.9985

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most))
const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y)
const between = (a: Point, b: Point) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 })

export class MapCamera extends Component {
  private glide?: Point
  private trail: (Point & { time: number })[] = []

  /** Brings a map pixel to the middle of the screen. */
  lookAt(target: Point, scale: number) {
    this.pin(target, { x: Screen.width / 2, y: Screen.height / 2 }, scale)
  }

  override onEnable() {
    this.node.on('touchStart', this.grab, this)
    this.node.on('touchMove', this.follow, this)
    this.node.on('touchEnd', this.release, this)
    this.node.on('wheel', this.zoom, this)
    Screen.events.on('resize', this.keepInside, this)
  }

  override onDisable() {
    Screen.events.off('resize', this.keepInside, this)
  }

  override update(seconds: number) {
    const { glide } = this
    if (!glide) return
    const kept = Math.exp(-seconds / GLIDE_SECONDS)
    const covered = GLIDE_SECONDS * (1 - kept)
    this.moveBy(glide.x * covered, glide.y * covered)
    this.glide = Math.hypot(glide.x, glide.y) > STANDSTILL ? { x: glide.x * kept, y: glide.y * kept } : undefined
  }

  private grab() {
    this.glide = undefined
    this.trail = []
  }

  private follow(touch: Touch) {
    const { point, delta, all } = touch
    if (all.length > 1) return this.pinch(touch)
    this.moveBy(delta.x, delta.y)
    this.trail = [...this.recentTrail(), { ...point, time: performance.now() }]
  }

  private pinch(touch: Touch) {
    const { point, delta, all } = touch
    if (all.indexOf(touch) > 1) return
    const other = all[all[0] === touch ? 1 : 0].point
    const before = { x: point.x - delta.x, y: point.y - delta.y }
    const growth = Math.max(distance(point, other), 1) / Math.max(distance(before, other), 1)
    this.pin(this.node.toLocal(between(before, other)), between(point, other), this.node.scale * growth)
  }

  private release({ point }: Touch) {
    const [first] = this.recentTrail()
    if (!first) return
    const seconds = Math.max(performance.now() - first.time, 16) / 1000
    this.glide = { x: (point.x - first.x) / seconds, y: (point.y - first.y) / seconds }
  }

  private recentTrail() {
    return this.trail.filter(({ time }) => performance.now() - time < FLICK_TIME)
  }

  private zoom({ point, delta }: Wheel) {
    this.glide = undefined
    this.pin(this.node.toLocal(point), point, this.node.scale * ZOOM_BY_WHEEL_PIXEL ** delta)
  }

  private keepInside() {
    this.moveBy(0, 0)
  }

  private moveBy(x: number, y: number) {
    this.pin({ x: 0, y: 0 }, { x: this.node.x + x, y: this.node.y + y }, this.node.scale)
  }

  /** Puts a map pixel under a point of the screen, as nearly as the limits allow. */
  private pin(onMap: Point, onScreen: Point, wantedScale: number) {
    const { left, right, bottom, top } = SCENERY
    const least = Math.max(SCALES.least, Screen.width / (right - left), Screen.height / (top - bottom))
    const scale = clamp(wantedScale, least, SCALES.most)
    this.node.setScale(scale)
    this.node.setPosition(
      clamp(onScreen.x - onMap.x * scale, Screen.width - right * scale, -left * scale),
      clamp(onScreen.y - onMap.y * scale, Screen.height - top * scale, -bottom * scale),
    )
  }
}
