/** The geometry of a view: a Pixi container with a size and a place in the layout. It emits `resized` and `moved`. */
import { Bounds, Container, Matrix } from 'pixi.js'
import type { Rect } from '../../engine/index.ts'
import type { Axis, Item, Pair, Rules, Size } from '../shared/layout.ts'
import { arrangeLater } from './arranging.ts'

const CENTRE: Pair = [0.5, 0.5]

export class LayoutContainer extends Container implements Item {
  rules: Rules = { size: ['content', 'content'] }
  /** The children that the layout arranges. Those added with `addChild` stay where the code puts them. */
  readonly items: LayoutContainer[] = []
  readonly need: Pair = [0, 0]

  readonly #size: Pair = [0, 0]
  readonly #corner: Pair = [0, 0]
  readonly #offset: Pair = [0, 0]
  /** x and y once the code has set them: from then on the layout leaves that one alone. */
  #fixed: (number | undefined)[] = []
  #pivot = CENTRE
  #pivotIsAnchor = false
  #isArranged = false

  constructor() {
    super()
    this.on('added', this.#joinLayout, this)
    this.on('removed', this.#leaveLayout, this)
  }

  /** Setting it fixes the size; until then the layout decides. */
  override get width(): number {
    return this.#size[0]
  }
  override set width(width: Size) {
    this.#setSize(0, width)
  }
  override get height(): number {
    return this.#size[1]
  }
  override set height(height: Size) {
    this.#setSize(1, height)
  }

  override get x() {
    return this.#corner[0] + this.#anchor(0)
  }
  override set x(x) {
    this.#fixed[0] = x
    this.#settle(0)
  }
  override get y() {
    return this.#corner[1] + this.#anchor(1)
  }
  override set y(y) {
    this.#fixed[1] = y
    this.#settle(1)
  }

  /** Moves it from where it would stand in the layout. */
  set shift(shift: Pair) {
    this.changeRules({ shift })
  }

  /** The point about which it scales and turns, 0 to 1 from the upper left; usually its centre. */
  set pivotPoint([x, y]: Pair) {
    this.setPivot(x, y)
  }

  /** It stays where it is. With `asAnchor`, x and y tell the place of that point and not of the corner. */
  setPivot(x: number, y: number, asAnchor = false) {
    this.#pivot = [x, y]
    this.#pivotIsAnchor = asAnchor
    this.#fixed = [this.x, this.y].map((place, axis) => (this.#fixed[axis] === undefined ? undefined : place))
    this.origin.set(this.width * x, this.height * y)
  }

  /** The upright box around it, in another view or on the screen. */
  rectIn(space?: Container): Rect {
    const matrix = this.getGlobalTransform(new Matrix(), false)
    if (space) matrix.prepend(space.getGlobalTransform(new Matrix(), false).invert())
    const bounds = new Bounds()
    bounds.addFrame(0, 0, this.width, this.height, matrix)
    return { x: bounds.x, y: bounds.y, width: bounds.width, height: bounds.height }
  }

  /** Adds a child that takes part in the layout, like those of the screen file. */
  addArranged<Child extends LayoutContainer>(child: Child) {
    child.removeFromParent()
    child.#isArranged = true
    return this.addChild(child)
  }

  /** From now on it covers its parent. */
  followSize() {
    this.#relate({ size: ['fill', 'fill'], at: CENTRE })
  }

  /** From now on it stands in the middle of its parent. */
  keepCentred() {
    this.#relate({ at: CENTRE })
  }

  /** It keeps its present place and size, whatever its parent does. */
  removeRelations() {
    this.#leaveLayout(this.parent)
    this.#isArranged = false
    this.changeRules({ size: [this.width, this.height] })
  }

  changeRules(rules: Partial<Rules>) {
    this.rules = { ...this.rules, ...rules }
    this.sizeChanged()
  }

  /** Call it when something changed that may move other elements. */
  sizeChanged() {
    arrangeLater(this)
  }

  get layoutParent(): LayoutContainer | undefined {
    return this.#isArranged && this.parent instanceof LayoutContainer ? this.parent : undefined
  }

  get absent() {
    return !this.visible
  }

  naturalSize(_axis: Axis) {
    return 0
  }

  moveTo(axis: Axis, start: number) {
    this.#settle(axis, start)
  }

  /** Moved from its place without disturbing the layout: for transitions and scrolling. */
  moveBy(axis: Axis, offset: number) {
    this.#offset[axis] = offset
    this.#settle(axis)
  }

  resize(axis: Axis, size: number) {
    if (this.#size[axis] === size || this.destroyed) return
    this.#size[axis] = size
    this.origin.set(this.width * this.#pivot[0], this.height * this.#pivot[1])
    this.#settle(axis)
    this.onResize()
    this.emit('resized')
  }

  protected onResize() {}

  #anchor(axis: Axis) {
    return this.#pivotIsAnchor ? this.#pivot[axis] * this.#size[axis] : 0
  }

  #settle(axis: Axis, start = this.#corner[axis]) {
    if (this.destroyed) return
    const fixed = this.#fixed[axis]
    const corner = fixed === undefined ? start : fixed - this.#anchor(axis)
    const hasMoved = corner !== this.#corner[axis]
    this.#corner[axis] = corner
    this.position[axis === 0 ? 'x' : 'y'] = corner + this.#offset[axis]
    if (hasMoved) this.emit('moved')
  }

  #setSize(axis: Axis, size: Size) {
    this.changeRules({ size: this.rules.size.with(axis, size) as Rules['size'] })
    if (typeof size === 'number') this.resize(axis, size)
  }

  #relate(rules: Partial<Rules>) {
    this.#fixed = []
    this.#isArranged = true
    this.#joinLayout()
    this.changeRules({ shift: undefined, inset: undefined, ...rules })
  }

  #joinLayout() {
    const parent = this.layoutParent
    if (!parent || parent.items.includes(this)) return
    const later = parent.children.slice(parent.children.lastIndexOf(this) + 1)
    parent.items.splice(parent.items.length - parent.items.filter(item => later.includes(item)).length, 0, this)
    this.sizeChanged()
  }

  #leaveLayout(parent: Container | null) {
    if (!(parent instanceof LayoutContainer) || !parent.items.includes(this)) return
    parent.items.splice(parent.items.indexOf(this), 1)
    parent.sizeChanged()
  }
}
