/**
 * The base of everything on the screen: a Pixi container with a place in the layout. It emits `resized` and `moved`,
 * and `shown` and `hidden` when it has come on the screen or left it.
 */
import { Bounds, Container, Matrix, type PointData } from 'pixi.js'
import { guarded, type NodeHost, type Rect } from '../../engine/index.ts'
import type { Axis, Item, Pair, Rules, Size } from '../shared/layout.ts'
import { arrangeLater } from './arranging.ts'
import { hostNodes } from './hostNodes.ts'
import { Touches, type TouchHandler } from './Touches.ts'

const CENTRE: Pair = [0.5, 0.5]

export class View extends Container implements Item {
  /** Free for the game's code. */
  data: unknown
  rules: Rules = { size: ['content', 'content'] }
  /** The children that the layout arranges. Those added with `addChild` stay where the code puts them. */
  readonly items: View[] = []
  readonly need: Pair = [0, 0]
  /** Takes touches on its whole area, also where nothing is drawn. */
  opaque = false
  /** Takes touches on the whole screen, wherever nothing lies over it: for what closes an open panel. */
  coversScreen = false

  readonly #size: Pair = [0, 0]
  readonly #corner: Pair = [0, 0]
  readonly #offset: Pair = [0, 0]
  /** x and y once the code has set them: from then on the layout leaves that one alone. */
  #fixed: (number | undefined)[] = []
  #pivot = CENTRE
  #pivotIsAnchor = false
  #isArranged = false
  #wanted = true
  #onPage = true
  #shown = false
  #grayed = false
  #looksGray = false
  #touches?: Touches
  #node?: NodeHost
  #nodeBehind?: NodeHost

  constructor() {
    super()
    this.eventMode = 'static'
    this.on('added', this.#joinLayout, this)
    this.on('removed', this.#leaveLayout, this)
    this.on('added', this.followParent, this)
    this.on('removed', this.followParent, this)
  }

  /** Destroys everything in it too. It leaves the screen first, so that its hooks still find it whole. */
  override destroy() {
    if (this.destroyed) return
    this.removeFromParent()
    super.destroy({ children: true, context: true })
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
  addArranged<Child extends View>(child: Child) {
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

  get layoutParent(): View | undefined {
    return this.#isArranged && this.parent instanceof View ? this.parent : undefined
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

  /** It is seen when the code wants it and the current pages agree. Otherwise it takes no room. */
  override get visible() {
    return super.visible
  }
  override set visible(visible) {
    this.#wanted = visible
    this.#updateVisible()
  }

  /** Set by the pages of the component's controllers. */
  set onPage(onPage: boolean) {
    this.#onPage = onPage
    this.#updateVisible()
  }

  /** True while it and everything around it is visible and on the screen. */
  get shown() {
    return this.#shown
  }

  /** It has come to be shown: the place to add listeners and timers. */
  protected onEnable() {}
  protected onDisable() {}

  protected isPlaceShown() {
    return this.parent instanceof View && this.parent.#shown
  }

  /** Grey, with all views in it, but still tappable. */
  get grayed() {
    return this.#grayed
  }
  set grayed(grayed) {
    this.#grayed = grayed
    this.followParent()
  }

  /** Each view draws itself grey: a filter would cost a pass of its own for every cell of a list. */
  protected get looksGray() {
    return this.#looksGray
  }
  protected onGrayChange() {}

  /** Works out `shown` and `looksGray` here and below, and calls the hooks where they changed. */
  protected followParent() {
    const looksGray = this.#grayed || (this.parent instanceof View && this.parent.#looksGray)
    const shown = this.visible && this.isPlaceShown()
    const grayChanged = looksGray !== this.#looksGray && !this.destroyed
    const shownChanged = shown !== this.#shown
    this.#looksGray = looksGray
    this.#shown = shown

    if (grayChanged) this.onGrayChange()
    if (shownChanged) {
      this.emit(shown ? 'shown' : 'hidden')
      guarded(shown ? this.onEnable : this.onDisable, this)
    }
    if (!grayChanged && !shownChanged) return
    for (const child of [...this.children]) if (child instanceof View) child.followParent()
  }

  /** When off, neither it nor its children take touches, and what lies below gets them. */
  get touchable() {
    return this.eventMode !== 'none'
  }
  set touchable(touchable) {
    this.eventMode = touchable ? 'static' : 'none'
  }

  /** `event.stopPropagation()` keeps the tap from the views around it. */
  set onTap(handler: TouchHandler | undefined) {
    this.#handlers.tap = handler
  }
  set onPress(handler: TouchHandler | undefined) {
    this.#handlers.press = handler
  }
  /** The finger that pressed it is lifted, wherever it is by now. */
  set onRelease(handler: TouchHandler | undefined) {
    this.#handlers.release = handler
  }
  /** Also when a finger slides in from elsewhere. */
  set onRollOver(handler: TouchHandler | undefined) {
    this.#handlers.rollOver = handler
  }
  set onRollOut(handler: TouchHandler | undefined) {
    this.#handlers.rollOut = handler
  }
  /** The finger that pressed it moves off in a direction in which no list around it scrolls. The view stays. */
  set onDragStart(handler: TouchHandler | undefined) {
    this.#handlers.dragStart = handler
  }

  /** For Pixi's hit test, which asks the children first: they may stand out over the edge. */
  containsPoint(point: PointData) {
    return this.takesTouches && (this.coversScreen || this.covers(point))
  }

  /** Whether a point, counted from its upper left corner, lies in it. */
  covers({ x, y }: PointData) {
    return x >= 0 && y >= 0 && x < this.width && y < this.height
  }

  protected get takesTouches() {
    return this.opaque || !!this.#touches?.isListening
  }

  /** A node of the engine, as large as the view, with (0, 0) in its middle. Its children lie over the view. */
  get node() {
    this.#node ??= hostNodes(this, 'front')
    return this.#node
  }

  /** The same behind the view's content. */
  get nodeBehind() {
    this.#nodeBehind ??= hostNodes(this, 'behind')
    return this.#nodeBehind
  }

  get #handlers() {
    this.#touches ??= new Touches(this)
    return this.#touches.handlers
  }

  #updateVisible() {
    const visible = this.#wanted && this.#onPage
    if (visible === super.visible) return
    super.visible = visible
    this.sizeChanged()
    this.followParent()
  }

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
    if (!(parent instanceof View) || !parent.items.includes(this)) return
    parent.items.splice(parent.items.indexOf(this), 1)
    parent.sizeChanged()
  }
}
