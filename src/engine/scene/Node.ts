/** One thing in the scene: a box in a tree, with components that draw it and make it behave. */
import { Bounds, Container, Matrix } from 'pixi.js'
import { enclose, type Point, type Rect } from '../geometry.ts'
import type { Touch } from '../input/Touch.ts'
import type { Wheel } from '../input/Wheel.ts'
import { ChildList } from './ChildList.ts'
import type { Component, ComponentClass } from './Component.ts'
import { Emitter } from './Emitter.ts'
import { guarded } from './guarded.ts'
import { worldMatrix } from './worldMatrix.ts'

interface NodeEvents {
  position: []
  scale: []
  /** Its size or its anchor has changed. */
  size: []
  touchStart: [touch: Touch]
  touchMove: [touch: Touch]
  /** The finger was lifted inside the node. */
  touchEnd: [touch: Touch]
  /** The finger was lifted outside the node, or the system took the touch away. */
  touchCancel: [touch: Touch]
  /** After the `touchEnd` of a touch that has hardly moved. */
  click: [touch: Touch]
  wheel: [wheel: Wheel]
}

const matrix = new Matrix()
const destroyed = new Set<Node>()
/** Written on a node's `display`: a map of all would grow with every village and never shrink. */
const OWNER = Symbol('node')

export class Node extends Emitter<NodeEvents> {
  /** Whether a touch that begins on it is kept from the nodes below. */
  swallowsTouches = true
  /** For the parent: of two children with the same `zIndex`, the later one lies in front. */
  arrival = 0
  readonly #children = new ChildList()
  readonly #components: Component[] = []
  #parent: Node | null = null
  #zIndex = 0
  #degrees = 0
  #width = 0
  #height = 0
  #anchorX = 0.5
  #anchorY = 0.5
  #drawing?: Container
  #color = 0xffffff
  #active = true
  #activeInHierarchy = false
  #isValid = true

  /** `display` has y pointing down and its (0, 0) on the anchor point. */
  constructor(
    public name = '',
    readonly display = new Container(),
  ) {
    super()
    Reflect.set(display, OWNER, this)
  }

  /** The node whose `display` this is. */
  static of(display: Container): Node | undefined {
    return Reflect.get(display, OWNER)
  }

  /** For the engine, at the end of a frame. */
  static removeDestroyed() {
    for (const node of destroyed) {
      node.dismantle()
      node.removeFromParent()
    }
  }

  get parent() {
    return this.#parent
  }

  /** Back to front. A destroyed child stays until the end of the frame. */
  get children() {
    return this.#children.sorted
  }

  /** Without the destroyed ones. */
  get childCount() {
    return this.children.filter(child => child.isValid).length
  }

  /** Takes it from its former parent. A child given to a destroyed node is destroyed too. */
  addChild<Child extends Node>(child: Child, zIndex = child.zIndex): Child {
    if (this.isWithin(child)) throw new Error(`Node "${child.name}" cannot lie within itself`)
    if (!this.isValid) child.destroy()
    if (!child.isValid) return child
    if (child.#parent) child.#parent.#children.remove(child)
    child.#parent = this
    child.#zIndex = zIndex
    this.#children.add(child)
    this.display.addChild(child.display)
    child.refreshActivity()
    return child
  }

  removeFromParent() {
    if (!this.#parent) return
    this.#parent.#children.remove(this)
    this.#parent = null
    this.display.removeFromParent()
    this.refreshActivity()
  }

  /** Whether it is that node or one of its descendants. */
  isWithin(other: Node): boolean {
    return other === this || !!this.#parent?.isWithin(other)
  }

  /** A destroyed child is found until the end of the frame, unless a living one has its name. */
  getChildByName(name: string) {
    const named = this.children.filter(child => child.name === name)
    return named.find(child => child.isValid) ?? named.at(0)
  }

  /** By names with slashes between them: 'doing/progress'. */
  find(path: string) {
    return path.split('/').reduce<Node | undefined>((node, name) => node?.getChildByName(name), this)
  }

  get zIndex() {
    return this.#zIndex
  }
  set zIndex(zIndex) {
    if (zIndex === this.#zIndex) return
    this.#zIndex = zIndex
    if (this.#parent) this.#parent.#children.orderChanged()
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
    return this.#degrees
  }
  set rotation(degrees) {
    this.#degrees = degrees
    this.display.angle = degrees
  }

  get width() {
    return this.#width
  }
  set width(width) {
    this.setSize(width, this.height)
  }
  get height() {
    return this.#height
  }
  set height(height) {
    this.setSize(this.width, height)
  }
  setSize(width: number, height: number) {
    if (width === this.width && height === this.height) return
    this.#width = width
    this.#height = height
    this.emit('size')
  }

  get anchorX() {
    return this.#anchorX
  }
  set anchorX(x) {
    this.setAnchor(x, this.anchorY)
  }
  get anchorY() {
    return this.#anchorY
  }
  set anchorY(y) {
    this.setAnchor(this.anchorX, y)
  }
  /** The point of its rectangle that stands on its position: 0 to 1 from the lower left. */
  setAnchor(x: number, y: number) {
    if (x === this.anchorX && y === this.anchorY) return
    this.#anchorX = x
    this.#anchorY = y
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

  /** The upright box in the world around its rectangle and those of its active descendants. */
  getWorldBounds(): Rect {
    const shown = this.children.filter(child => child.active && child.isValid)
    const own = this.getOwnWorldBounds()
    const boxes = [own, ...shown.map(child => child.getWorldBounds())].filter(box => box.width || box.height)
    return boxes.length ? boxes.reduce(enclose) : own
  }

  /** 0 to 255; its children fade with it. */
  get opacity() {
    return Math.round(this.display.alpha * 255e6) / 1e6
  }
  set opacity(opacity) {
    this.display.alpha = Math.min(Math.max(opacity / 255, 0), 1)
  }

  /** 0xrrggbb, multiplied with its own drawing; its children keep their colours. */
  get color() {
    return this.#color
  }
  set color(color) {
    this.#color = color
    if (this.#drawing) this.#drawing.tint = color
  }

  /** Shown behind the children and destroyed with the node. A drawing that is replaced is only taken out. */
  setDrawing(drawing: Container | undefined) {
    this.#drawing?.removeFromParent()
    this.#drawing = drawing && this.display.addChildAt(drawing, 0)
    this.color = this.#color
  }

  /** On a node that is active in the scene, `onLoad` and `onEnable` run at once. */
  addComponent<Kind extends Component>(kind: ComponentClass<Kind>): Kind {
    const component = new kind(this)
    this.#components.push(component)
    component.loadWithNode()
    component.followNode()
    return component
  }

  getComponent<Kind extends Component>(kind: abstract new (node: Node) => Kind) {
    return this.#components.find((component): component is Kind => component instanceof kind)
  }

  get active() {
    return this.#active
  }
  set active(active) {
    if (active === this.#active) return
    this.#active = active
    this.display.visible = active && this.#isValid
    if (this.#parent) this.#parent.#children.activeChanged()
    this.refreshActivity()
  }

  /** It lies in the scene, and it and all its parents are active. */
  get activeInHierarchy() {
    return this.#activeInHierarchy
  }

  get isValid() {
    return this.#isValid
  }

  /** It and its descendants are invalid, hidden and disabled at once, and taken apart at the end of the frame. */
  destroy() {
    if (!this.#isValid) return
    this.invalidate()
    this.display.visible = false
    this.refreshActivity()
  }

  protected isPlaceActive() {
    return this.#parent?.activeInHierarchy ?? false
  }

  /** Flags first, then every `onLoad`, then the other hooks: each finds the whole branch ready, and may change it. */
  protected refreshActivity() {
    const components: Component[] = []
    this.spreadActivity(components)
    for (const component of components) component.loadWithNode()
    for (const component of components) component.followNode()
  }

  private spreadActivity(affected: Component[]) {
    const isActive = this.#active && this.#isValid && this.isPlaceActive()
    if (isActive === this.#activeInHierarchy) return
    this.#activeInHierarchy = isActive
    affected.push(...this.#components)
    for (const child of this.children) child.spreadActivity(affected)
  }

  private invalidate() {
    this.#isValid = false
    destroyed.add(this)
    for (const child of this.children) child.invalidate()
  }

  protected dismantle() {
    destroyed.delete(this)
    const children = this.children
    for (const child of children) child.dismantle()
    for (const component of this.#components.splice(0)) guarded(component.onDestroy, component)
    for (const child of children) child.#parent = null
    this.#children.clear()
    this.removeAllListeners()
    // `display` itself stays usable, so that a late callback that moves a destroyed node does no harm.
    this.display.removeChildren()
    this.display.isRenderGroup = false
    if (!this.#drawing?.destroyed) this.#drawing?.destroy({ children: true })
    this.#drawing = undefined
  }
}
