/** Rows, columns, grids and pages of components: say how many items there are and how one is filled. */
import type { Container, FederatedPointerEvent } from 'pixi.js'
import type { Component } from '../component/Component.ts'
import { Packages } from '../packages/Packages.ts'
import type { Axis, Edges, Pair } from '../shared/layout.ts'
import { arrangeNow, arrangeView } from '../view/arranging.ts'
import { View } from '../view/View.ts'
import { Cells } from './Cells.ts'
import { FOLDED, Lines } from './Lines.ts'
import { ScrollView } from './ScrollView.ts'

/** Size of a row that depends on its content, until it has been seen. */
const GUESS = 100
/** Rows may turn out larger or smaller than thought, or folded, and so bring others into view. */
const MOST_ROUNDS = 100

/** A line is one item, a row of a grid, or a page. */
export class List<Item extends Component = Component> extends ScrollView {
  /** Addresses of the components that may appear; the first is the usual one. */
  kinds: string[] = []
  layout: 'column' | 'row' | 'grid' | 'pages' = 'column'
  columns = 1
  rows = 1
  /** Only the items in view have a component. */
  virtual = false
  /** A tap selects an item. */
  selectable = false

  /** Fills one item. Set it before `numItems`. An item that it makes invisible takes no room. */
  renderItem?: (index: number, item: Item) => void
  /** Names the component of an item, where there are several kinds. */
  kindOf?: (index: number) => string
  /** `touched` is the name of the item's element under the finger, if it has one. */
  onItemTap?: (item: Item, index: number, touched?: string) => void

  protected readonly content = this.addChild(new View())
  readonly #cells = new Cells<Item>(this.content, cell => this.#adopt(cell))
  /** Cells that have to be filled again. */
  readonly #stale = new Set<Item>()
  readonly #lines = new Lines()
  readonly #gaps: Pair = [0, 0]
  #padding: Edges = [0, 0, 0, 0]
  #count = 0
  #selectedIndex = -1
  #isFilling = false
  #lastLength = 0

  constructor() {
    super()
    this.on('destroyed', () => this.#cells.destroyPool())
  }

  /** Setting it fills all items again, also when the number stays. 0 puts all components back into the pool. */
  get numItems() {
    return this.#count
  }
  set numItems(count) {
    this.#count = count
    if (this.#selectedIndex >= count) this.#selectedIndex = -1
    this.refresh()
  }

  refresh() {
    for (const cell of this.#cells.shown.values()) this.#stale.add(cell)
    this.#layOut()
  }

  /** For idle time: makes the components that it will show first, one at each step. */
  *prepare() {
    if (this.#count > 0 || this.kinds.length === 0) return
    const length = this.page || this.#usualSize(this.axis) + this.#gaps[this.axis]
    // None while it has no size: on a hidden page, or if it grows with them.
    const enough = Math.ceil(this.viewLength / length) * this.#perLine
    for (let made = 0; made < enough && this.#count === 0 && !this.destroyed; made++) {
      this.#cells.prepare(this.#addressOf(this.kinds[0]))
      yield
    }
  }

  /** For a list that is not virtual: one more item, from the pool, for the caller to fill. */
  addItem(kind = this.kinds[0]) {
    const cell = this.#cells.take(this.#count, this.#addressOf(kind))
    this.#stale.delete(cell)
    this.#showSelection(cell, this.#count++)
    this.#layOut()
    return cell
  }

  removeItem(index: number) {
    if (index < 0 || index >= this.#count) return
    this.#cells.remove(index)
    if (index <= this.#selectedIndex) this.#selectedIndex = index < this.#selectedIndex ? this.#selectedIndex - 1 : -1
    this.#count--
    this.#layOut()
  }

  /** The component that shows an item; in a virtual list only while the item is in view. */
  itemAt(index: number) {
    return this.#cells.shown.get(index)
  }

  indexOf(item: Item) {
    return this.#cells.indexOf(item)
  }

  /** The item whose component is `selected`; -1 for none. */
  get selectedIndex() {
    return this.#selectedIndex
  }
  set selectedIndex(selectedIndex) {
    this.#selectedIndex = selectedIndex
    for (const [index, cell] of this.#cells.shown) cell.selected = index === selectedIndex
  }

  set gap(gap: number) {
    this.columnGap = this.rowGap = gap
  }

  get columnGap() {
    return this.#gaps[0]
  }
  set columnGap(gap) {
    this.#gaps[0] = gap
    this.#layOut()
  }

  get rowGap() {
    return this.#gaps[1]
  }
  set rowGap(gap) {
    this.#gaps[1] = gap
    this.#layOut()
  }

  /** Left, top, right, bottom. */
  get padding() {
    return this.#padding
  }
  set padding(padding) {
    this.#padding = padding
    this.#layOut()
  }

  /** The first item of which something is seen; -1 in an empty list. */
  get firstInView() {
    return this.#count > 0 ? this.#lines.at(this.scrollPosition + this.#gaps[this.axis]) * this.#perLine : -1
  }

  isInView(index: number) {
    const line = Math.floor(index / this.#perLine)
    const hasBegun = this.#lines.startOf(line) < this.scrollPosition + this.viewLength
    return index >= this.firstInView && index >= 0 && index < this.#count && hasBegun
  }

  /** Brings an item to the beginning. Rows on the way may turn out larger than thought, so it looks again. */
  scrollToItem(index: number, animated = false) {
    const line = Math.floor(index / this.#perLine)
    const target = () => Math.min(this.#lines.startOf(line) - this.#padding[this.axis], this.end)
    arrangeNow()
    this.scrollTo(target(), animated)
    for (let round = 0; !animated && round < 5 && this.scrollPosition !== target(); round++) this.scrollTo(target())
  }

  /** Onwards by so many lines, or back. */
  scrollByLines(count: number, animated = false) {
    const line = this.#lines.at(this.scroller.destination + this.#padding[this.axis] + 1)
    this.scrollToItem((line + count) * this.#perLine, animated)
  }

  /** With `width` or `height` set to 'content', a list is as long as its items. */
  override naturalSize(axis: Axis) {
    if (this.rules.size[axis] !== 'content') return 0
    if (axis === this.axis && !this.page) return this.contentLength
    const across = this.#countsInLine[axis]
    return across * (this.#usualSize(axis) + this.#gaps[axis]) - this.#gaps[axis] + this.#paddingAlong(axis)
  }

  protected get axis(): Axis {
    return this.layout === 'row' || this.layout === 'pages' ? 0 : 1
  }

  protected get contentLength() {
    return this.#lines.total
  }

  protected override get page() {
    return this.layout === 'pages' ? this.width : 0
  }

  protected override onResize() {
    this.#layOut()
  }

  protected override onEnable() {
    if (this.virtual) this.showContent()
  }

  protected override showContent() {
    if (this.#isFilling || this.destroyed) return
    this.#isFilling = true
    try {
      for (let round = 0; round < MOST_ROUNDS && this.#fill(); round++);
    } finally {
      this.#isFilling = false
    }
    if (this.contentLength !== this.#lastLength && this.rules.size.includes('content')) this.sizeChanged()
    this.#lastLength = this.contentLength
    super.showContent()
  }

  /** After the number of items or a distance has changed. */
  #layOut() {
    if (this.#count === 0 && this.#lines.count === 0) return
    const { axis, page } = this
    const spacing = { gap: this.#gaps[axis], before: this.#padding[axis], after: this.#padding[axis + 2] }
    const pages = { gap: 0, before: 0, after: 0 }
    const count = Math.ceil(this.#count / this.#perLine)
    this.#lines.reset(count, page || this.#usualSize(axis), page ? pages : spacing)
    this.showContent()
  }

  /** Returns whether a line was not as large as thought. */
  #fill() {
    this.keepPosition()
    const perLine = this.#perLine
    const [first, last] = this.#linesToFill()
    const standing = Math.floor(Math.min(...this.#cells.shown.keys()) / perLine)
    const cells = this.#cellsFor(first * perLine, Math.min((last + 1) * perLine, this.#count) - 1)
    let wasWrong = false

    for (let line = first; line <= last; line++) {
      const own = cells.slice((line - first) * perLine, (line - first + 1) * perLine)
      const length = this.page || Math.max(...own.map(cell => this.#lengthOf(cell)))
      const difference = this.#lines.correct(line, length)
      // A line that comes in from above has another size than thought: what is seen already must not jump.
      if (line < standing && standing <= last && this.scrollPosition > 0) this.scroller.position += difference
      wasWrong ||= difference !== 0
    }
    for (const [number, cell] of cells.entries()) this.#place(cell, first * perLine + number)
    return wasWrong
  }

  #linesToFill() {
    const lines = this.#lines
    if (!this.virtual || lines.count === 0) return [0, lines.count - 1]
    if (isPutAway(this)) return [0, -1]
    const grows = this.rules.size[this.axis] === 'content'
    const room = grows ? (this.rules.max?.[this.axis] ?? Number.POSITIVE_INFINITY) : this.viewLength
    return [lines.at(this.scrollPosition), lines.at(this.scrollPosition + room)]
  }

  /** The filled components of these items; all others are put away. */
  #cellsFor(first: number, last: number) {
    this.#cells.keepOnly(first, last)
    return Array.from({ length: last - first + 1 }, (_, number) => {
      const cell = this.itemAt(first + number)
      return cell && !this.#stale.has(cell) ? cell : this.#render(first + number)
    })
  }

  #render(index: number) {
    const kind = this.kindOf?.(index) ?? this.itemAt(index)?.address ?? this.kinds[0]
    const cell = this.#cells.take(index, this.#addressOf(kind))
    this.#stale.delete(cell)
    this.#showSelection(cell, index)
    this.renderItem?.(index, cell)
    arrangeView(cell)
    return cell
  }

  #lengthOf(cell: Component) {
    const across = (1 - this.axis) as Axis
    const room = this.#roomAlong(across)
    if (cell.rules.size[across] === 'fill' && (across === 0 ? cell.width : cell.height) !== room) {
      cell.resize(across, room)
      arrangeView(cell)
    }
    if (!cell.visible) return FOLDED
    return this.axis === 0 ? cell.width : cell.height
  }

  /** Inside its line, the items stand as a block in the middle of the room. */
  #place(cell: Component, index: number) {
    const counts = this.#countsInLine
    const numbers = [index % counts[0], Math.floor(index / counts[0]) % counts[1]]
    for (const axis of [0, 1] as const) {
      const step = (axis === 0 ? cell.width : cell.height) + this.#gaps[axis]
      const spare = this.#roomAlong(axis) - counts[axis] * step + this.#gaps[axis]
      const inLine = this.#padding[axis] + spare / 2 + numbers[axis] * step
      const start = axis === this.axis ? this.#lines.startOf(Math.floor(index / this.#perLine)) : 0
      cell.moveTo(axis, axis === this.axis && !this.page ? start : start + inLine)
    }
  }

  get #perLine() {
    return this.#countsInLine[0] * this.#countsInLine[1]
  }

  get #countsInLine(): Pair {
    return [
      this.layout === 'grid' || this.layout === 'pages' ? this.columns : 1,
      this.layout === 'pages' ? this.rows : 1,
    ]
  }

  #paddingAlong(axis: Axis) {
    return this.#padding[axis] + this.#padding[axis + 2]
  }

  #roomAlong(axis: Axis) {
    return Math.max(0, (axis === 0 ? this.width : this.height) - this.#paddingAlong(axis))
  }

  /** The size of the usual item before one has been seen. */
  #usualSize(axis: Axis) {
    const { w, h } = Packages.componentAt(this.kinds[0])
    const size = axis === 0 ? w : h
    return typeof size === 'number' ? size : GUESS
  }

  /** Where the list selects nothing, `selected` is left to whoever fills the items. */
  #showSelection(cell: Item, index: number) {
    if (this.selectable || this.#selectedIndex >= 0) cell.selected = index === this.#selectedIndex
  }

  #addressOf(kind: string) {
    const address = this.kinds.find(known => known === kind || known.endsWith(`/${kind}`))
    if (!address) throw new Error(`The list "${this.label}" has no item "${kind}"; it has ${this.kinds.join(', ')}`)
    return address
  }

  #adopt(cell: Item) {
    const changed = () => cell.parent && this.showContent()
    cell.on('resized', changed).on('visibleChanged', changed)
    cell.on('pointertap', event => this.#tapped(cell, event))
  }

  #tapped(cell: Item, { target }: FederatedPointerEvent) {
    const index = this.indexOf(cell)
    if (index < 0) return
    let touched: Container | null = target
    while (touched && touched !== cell && cell.child(touched.label) !== touched) touched = touched.parent
    if (this.selectable) this.selectedIndex = index
    this.onItemTap?.(cell, index, touched === cell ? undefined : touched?.label)
  }
}

/** On another page, or hidden by the code. What is only not on the screen yet is filled all the same. */
const isPutAway = (view: Container | null): boolean => !!view && (!view.visible || isPutAway(view.parent))
