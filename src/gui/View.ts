/**
 * The base of everything on the screen:
 * a Pixi container with a size, a place in the layout, and hooks for being shown and hidden.
 */
import { ColorMatrixFilter, Container, Rectangle } from 'pixi.js'
import { arrangeLater } from './arranging.ts'
import type { Axis, Item, Pair, Rules } from './shared/layout.ts'

export class View extends Container implements Item {
  rules: Rules = { size: ['content', 'content'] }

  /** Children that the layout arranges. Those added by code with `addChild` stay where the code puts them. */
  readonly items: View[] = []
  readonly need: Pair = [0, 0]

  private readonly extent: Pair = [0, 0]
  private readonly place: Pair = [0, 0]
  private readonly offset: Pair = [0, 0]
  private readonly movedByCode: [boolean, boolean] = [false, false]
  private wanted = true
  private pageAllows = true
  private isShown = false

  constructor() {
    super()
    this.on('added', this.updateShown, this)
    this.on('removed', this.updateShown, this)
  }

  // ---------------------------------------------------------------- size and place

  /** Size in design pixels. Setting it fixes the size; until then the layout decides. */
  override get width() {
    return this.extent[0]
  }

  override set width(value: number) {
    this.fixSize(0, value)
  }

  override get height() {
    return this.extent[1]
  }

  override set height(value: number) {
    this.fixSize(1, value)
  }

  private fixSize(axis: Axis, value: number) {
    this.rules = { ...this.rules, size: axis === 0 ? [value, this.rules.size[1]] : [this.rules.size[0], value] }
    this.resize(axis, value)
    this.sizeChanged()
  }

  /** Place inside the parent. Once code has set x or y, the layout leaves that one alone. */
  override get x() {
    return super.x
  }

  override set x(value: number) {
    this.movedByCode[0] = true
    this.settle(0, value)
  }

  override get y() {
    return super.y
  }

  override set y(value: number) {
    this.movedByCode[1] = true
    this.settle(1, value)
  }

  /** Moved from its place without disturbing the layout; transitions use it. */
  moveBy(axis: Axis, offset: number) {
    this.offset[axis] = offset
    this.settle(axis, this.place[axis])
  }

  private settle(axis: Axis, value: number) {
    this.place[axis] = value
    if (axis === 0) super.x = value + this.offset[0]
    else super.y = value + this.offset[1]
  }

  /** Moves the element from where it would stand in the layout. */
  set shift(shift: Pair) {
    this.rules = { ...this.rules, shift }
    this.sizeChanged()
  }

  /** Scales or turns about the centre from now on. */
  aboutCentre() {
    this.origin.set(this.width / 2, this.height / 2)
  }

  // ---------------------------------------------------------------- layout

  get absent() {
    return !this.visible
  }

  naturalSize(_axis: Axis) {
    return 0
  }

  moveTo(axis: Axis, start: number) {
    if (!this.movedByCode[axis]) this.settle(axis, start)
  }

  resize(axis: Axis, size: number) {
    if (this.extent[axis] === size) return
    this.extent[axis] = size
    if (this.hitArea instanceof Rectangle) this.hitArea = new Rectangle(0, 0, this.width, this.height)
    this.onResize()
    this.emit('resized')
  }

  /** Call it when something changed that may move other elements. */
  sizeChanged() {
    arrangeLater(this)
  }

  protected onResize() {}

  // ---------------------------------------------------------------- visible, touchable, shown

  /** What the game's code wants. An element is seen when the current pages agree. */
  override get visible() {
    return super.visible
  }

  override set visible(value: boolean) {
    this.wanted = value
    this.updateVisible()
  }

  /** Set by the pages of the component's controllers. */
  set onPage(value: boolean) {
    this.pageAllows = value
    this.updateVisible()
  }

  private updateVisible() {
    const visible = this.wanted && this.pageAllows
    if (visible === super.visible) return
    super.visible = visible
    this.sizeChanged()
    this.updateShown()
  }

  /** Grey, but still tappable. */
  set grayed(value: boolean) {
    const gray = new ColorMatrixFilter()
    gray.desaturate()
    this.filters = value ? [gray] : []
  }

  /** Without touch, neither the element nor its children receive anything, and what lies below gets the tap. */
  set touch(value: boolean) {
    this.eventMode = value ? 'static' : 'none'
  }

  /** Takes touches on its whole area, also where nothing is drawn. */
  catchTouches() {
    this.eventMode = 'static'
    this.hitArea = new Rectangle(0, 0, this.width, this.height)
  }

  /** True while the element and everything around it is visible and on the screen. */
  get shown() {
    return this.isShown
  }

  /** Recomputes `shown` here and below, and calls the hooks where it changed. */
  updateShown() {
    const shown = this.visible && this.isParentShown()
    if (shown === this.isShown) return

    this.isShown = shown
    if (shown) this.onShow()
    else this.onHide()

    for (const child of [...this.children]) {
      if (child instanceof View) child.updateShown()
    }
  }

  protected isParentShown() {
    return this.parent instanceof View && this.parent.shown
  }

  /** The place to add listeners and timers; `onHide` is the place to remove them. */
  protected onShow() {}
  protected onHide() {}
}
