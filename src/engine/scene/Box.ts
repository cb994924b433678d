/** The geometry of a node: place, scale, turn, size and anchor, with y up, kept in step with its Pixi container. */
import { Bounds, Container, Matrix } from 'pixi.js'
import type { Point, Rect } from '../geometry.ts'
import { Emitter } from './Emitter.ts'
import type { NodeEvents } from './NodeEvents.ts'
import { worldMatrix } from './worldMatrix.ts'

const matrix = new Matrix()

export class Box extends Emitter<NodeEvents> {
  private readonly extent = { width: 0, height: 0, anchorX: 0.5, anchorY: 0.5 }
  private degrees = 0

  /** `display` has y pointing down and its (0, 0) on the anchor point. */
  constructor(readonly display = new Container()) {
    super()
  }

  get x() {
    return this.display.x
  }
  set x(x) {
    this.setPosition(x, this.y)
  }
  get y() {
    return 0 - this.display.y
  }
  set y(y) {
    this.setPosition(this.x, y)
  }
  setPosition(x: number, y: number) {
    if (x === this.x && y === this.y) return
    this.display.position.set(x, 0 - y)
    this.emit('position')
  }

  get scaleX() {
    return this.display.scale.x
  }
  set scaleX(x) {
    this.setScale(x, this.scaleY)
  }
  get scaleY() {
    return this.display.scale.y
  }
  set scaleY(y) {
    this.setScale(this.scaleX, y)
  }
  /** Reads `scaleX` and sets both. */
  get scale() {
    return this.scaleX
  }
  set scale(both) {
    this.setScale(both)
  }
  setScale(x: number, y = x) {
    if (x === this.scaleX && y === this.scaleY) return
    this.display.scale.set(x, y)
    this.emit('scale')
  }

  /** Degrees, clockwise. */
  get rotation() {
    return this.degrees
  }
  set rotation(degrees) {
    this.degrees = degrees
    this.display.angle = degrees
  }

  get width() {
    return this.extent.width
  }
  set width(width) {
    this.setSize(width, this.height)
  }
  get height() {
    return this.extent.height
  }
  set height(height) {
    this.setSize(this.width, height)
  }
  setSize(width: number, height: number) {
    if (width === this.width && height === this.height) return
    this.extent.width = width
    this.extent.height = height
    this.emit('size')
  }

  get anchorX() {
    return this.extent.anchorX
  }
  set anchorX(x) {
    this.setAnchor(x, this.anchorY)
  }
  get anchorY() {
    return this.extent.anchorY
  }
  set anchorY(y) {
    this.setAnchor(this.anchorX, y)
  }
  /** The point of its rectangle that stands on its position: 0 to 1 from the lower left. */
  setAnchor(x: number, y: number) {
    if (x === this.anchorX && y === this.anchorY) return
    this.extent.anchorX = x
    this.extent.anchorY = y
    this.emit('size')
  }

  /** `point` counts from the anchor point. */
  toWorld(point: Point): Point {
    const { x, y } = worldMatrix(this.display, matrix).apply({ x: point.x, y: -point.y })
    return { x, y: 0 - y }
  }

  toLocal(worldPoint: Point): Point {
    const { x, y } = worldMatrix(this.display, matrix).applyInverse({ x: worldPoint.x, y: -worldPoint.y })
    return { x, y: 0 - y }
  }

  /** Whether its own rectangle holds the point. One without a size holds none. */
  contains(worldPoint: Point) {
    const { x, y } = this.toLocal(worldPoint)
    const across = x / this.width + this.anchorX
    const up = y / this.height + this.anchorY
    return across >= 0 && across <= 1 && up >= 0 && up <= 1
  }

  /** The upright box in the world around its own rectangle, without its children. */
  getOwnWorldBounds(): Rect {
    const { width, height, anchorX, anchorY } = this
    const left = -anchorX * width
    const top = (anchorY - 1) * height
    const bounds = new Bounds()
    bounds.addFrame(left, top, left + width, top + height, worldMatrix(this.display, matrix))
    return { x: bounds.minX, y: 0 - bounds.maxY, width: bounds.width, height: bounds.height }
  }
}
