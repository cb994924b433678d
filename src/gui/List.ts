/**
 * Rows, columns, grids and pages of equal or different components.
 *
 * Say how many items there are and how one is filled; the list creates, places and reuses the components.
 * A virtual list keeps only the visible ones.
 */
import { Graphics } from 'pixi.js'
import { arrangeView } from './arranging.ts'
import type { Component } from './Component.ts'
import { Lines } from './Lines.ts'
import { componentData, create } from './packages.ts'
import { Scroller } from './Scroller.ts'
import type { Axis, Edges } from './shared/layout.ts'
import { View } from './View.ts'

/** Size of a row whose height depends on its content, until it has been seen. */
const GUESS = 100

export class List<Item extends Component = Component> extends View {
  /** Addresses of the components that may appear; the first is the usual one. */
  kinds: string[] = []
  layout: 'column' | 'row' | 'grid' | 'pages' = 'column'
  columns = 1
  rows = 1
  gap = 0
  padding: Edges = [0, 0, 0, 0]
  virtual = false

  /** Fills one item. Set it before `numItems`. */
  renderItem?: (index: number, item: Item) => void
  /** Chooses the component of a row when there are several kinds. */
  kindOf?: (index: number) => string
  onItemTap?: (item: Item, index: number) => void
  onScroll?: () => void

  private readonly content = this.addChild(new View())
  private readonly cells = new Map<number, Item>()
  private readonly pool = new Map<string, Item[]>()
  private readonly scroller = new Scroller(
    this,
    () => this.axis,
    () => this.end,
    () => this.scrolled(),
  )
  private lines = new Lines([], 0, 0, 0)
  private count = 0
  private room = 0
  private lastTotal = 0
  private filling = false
  private followsEnd = false
  private window?: Graphics

  constructor() {
    super()
    this.catchTouches()
  }

  // ---------------------------------------------------------------- items

  get numItems() {
    return this.count
  }

  set numItems(count: number) {
    this.count = count
    const [before, after] = [this.padding[this.axis], this.padding[this.axis + 2]]
    const size = this.layout === 'pages' ? this.extentAlong : this.usualSize(this.axis)
    this.lines = new Lines(
      Array(Math.ceil(count / this.perLine)).fill(size),
      this.layout === 'pages' ? 0 : this.gap,
      before,
      after,
    )
    this.refresh()
  }

  /** Fills all visible items again. */
  refresh() {
    for (const [index, cell] of [...this.cells]) this.putAway(index, cell)
    if (this.scroller.position > this.end) this.scroller.position = this.end
    this.fill()
    if (this.rules.size.includes('content')) this.sizeChanged()
  }

  /** The component that shows an item, if there is one now. */
  itemAt(index: number) {
    return this.cells.get(index)
  }

  indexOf(item: Item) {
    for (const [index, cell] of this.cells) if (cell === item) return index
    return -1
  }

  // ---------------------------------------------------------------- scrolling

  get atEnd(): boolean {
    return this.scroller.position >= this.end - 1
  }

  /** Brings an item to the beginning. Rows on the way may turn out larger than thought, so it looks again. */
  scrollToItem(index: number, animated = false) {
    for (let round = 0; round < 5; round++) {
      const target = Math.min(this.lines.startOf(this.lineOf(index)) - this.padding[this.axis], this.end)
      if (animated || Math.abs(target - this.scroller.position) < 1) return this.scroller.scrollTo(target, animated)
      this.scroller.scrollTo(target)
    }
  }

  /** Goes to the end and stays there, also when rows grow or are added, until somebody scrolls away. */
  scrollToEnd() {
    this.followsEnd = true
    this.fill()
  }

  set scroll(value: boolean) {
    this.scroller.enabled = value
  }

  scrollBy(distance: number) {
    this.scroller.scrollTo(this.scroller.position + distance)
  }

  private get end() {
    return Math.max(0, this.lines.total - this.extentAlong)
  }

  private scrolled() {
    this.followsEnd = this.atEnd
    this.fill()
    this.onScroll?.()
  }

  // ---------------------------------------------------------------- sizes

  private get axis(): Axis {
    return this.layout === 'row' || this.layout === 'pages' ? 0 : 1
  }

  private get extentAlong() {
    return this.axis === 0 ? this.width : this.height
  }

  private get perLine() {
    return this.layout === 'grid' ? this.columns : this.layout === 'pages' ? this.columns * this.rows : 1
  }

  private lineOf(index: number) {
    return Math.floor(index / this.perLine)
  }

  private usualSize(axis: Axis) {
    const data = componentData(this.kinds[0])
    const size = axis === 0 ? data?.w : data?.h
    return typeof size === 'number' ? size : GUESS
  }

  override naturalSize(axis: Axis) {
    if (this.rules.size[axis] !== 'content') return 0
    if (axis !== this.axis) return this.usualSize(axis) + this.padding[axis] + this.padding[axis + 2]

    // To know its own size, the list has to look at its rows, but never at more than may be seen.
    this.room = this.rules.max?.[axis] ?? Infinity
    this.fill()
    return this.lines.total
  }

  protected override onResize() {
    this.room = this.extentAlong
    this.scroller.page = this.layout === 'pages' ? this.width : 0
    if (this.layout === 'pages') {
      for (let line = 0; line < this.lines.count; line++) this.lines.correct(line, this.width)
    }
    this.fitWindow()
    this.fill()
  }

  // ---------------------------------------------------------------- cells

  /** Creates, fills and places what can be seen; again while rows turn out larger or smaller than thought. */
  private fill() {
    if (this.filling) return
    this.filling = true
    for (let round = 0; round < 20 && this.fillOnce(); round++);
    this.filling = false

    if (this.lines.total !== this.lastTotal && this.rules.size.includes('content')) this.sizeChanged()
    this.lastTotal = this.lines.total
    this.content.moveBy(this.axis, -this.scroller.position)
    this.clip()
  }

  private fillOnce() {
    if (this.followsEnd) this.scroller.position = this.end
    const top = this.lines.at(this.scroller.position)
    const first = this.virtual ? top * this.perLine : 0
    const last =
      this.virtual && this.room < Infinity
        ? (this.lines.at(this.scroller.position + this.room) + 1) * this.perLine - 1
        : this.count - 1
    let surprised = false

    for (const [index, cell] of [...this.cells]) if (index < first || index > last) this.putAway(index, cell)

    for (let index = first; index <= Math.min(last, this.count - 1); index++) {
      const known = this.cells.get(index)
      const cell = known ?? this.take(index)
      const difference =
        this.layout === 'pages' ? 0 : this.lines.correct(this.lineOf(index), this.axis === 0 ? cell.width : cell.height)

      // A row above the window grew: what is in the window must not jump.
      if (difference && this.lineOf(index) < top) this.scroller.position += difference
      surprised ||= difference !== 0
      this.placeCell(index, cell)
    }
    return surprised
  }

  private take(index: number) {
    const wanted = this.kindOf?.(index) ?? this.kinds[0]
    const kind = this.kinds.find(address => address === wanted || address.endsWith(`/${wanted}`))
    if (!kind) throw new Error(`The list "${this.label}" has no row "${wanted}"; it has ${this.kinds.join(', ')}`)

    const cell = this.pool.get(kind)?.pop() ?? this.createCell(kind)
    this.cells.set(index, cell)
    this.content.addChild(cell)
    this.renderItem?.(index, cell)

    const across = (1 - this.axis) as Axis
    if (cell.rules.size[across] === 'fill') {
      cell.resize(across, (across === 0 ? this.width : this.height) - this.padding[across] - this.padding[across + 2])
    }
    arrangeView(cell)
    return cell
  }

  private createCell(kind: string) {
    const cell = create<Item>(kind)
    cell.catchTouches()
    cell.on('pointertap', () => this.onItemTap?.(cell, this.indexOf(cell)))
    cell.on('resized', () => this.fill())
    return cell
  }

  private putAway(index: number, cell: Item) {
    this.cells.delete(index)
    this.content.removeChild(cell)
    const pool = this.pool.get(cell.address)
    if (pool) pool.push(cell)
    else this.pool.set(cell.address, [cell])
  }

  /** A line of the list is one item, one row of a grid, or a whole page. */
  private placeCell(index: number, cell: Item) {
    const along = this.lines.startOf(this.lineOf(index))
    const place = index % this.perLine

    if (this.layout === 'pages') {
      cell.moveTo(0, along + this.centred(this.columns, place % this.columns, cell.width, this.width))
      cell.moveTo(1, this.centred(this.rows, Math.floor(place / this.columns), cell.height, this.height))
    } else if (this.layout === 'row') {
      cell.moveTo(0, along)
      cell.moveTo(1, this.centred(1, 0, cell.height, this.height))
    } else {
      cell.moveTo(0, this.centred(this.perLine, place, cell.width, this.width))
      cell.moveTo(1, along)
    }
  }

  /** Where number `place` of `count` equal items begins when all stand in the middle of the room. */
  private centred(count: number, place: number, size: number, room: number) {
    const all = count * size + (count - 1) * this.gap
    return (room - all) / 2 + place * (size + this.gap)
  }

  /** Only a list with more content than room needs a mask; masks cost drawing time. */
  private clip() {
    const needed = this.lines.total > this.extentAlong + 1
    if (needed === !!this.window) return

    if (needed) {
      this.window = this.addChild(new Graphics())
      this.content.mask = this.window
      this.fitWindow()
    } else {
      this.content.mask = null
      this.window?.destroy()
      this.window = undefined
    }
  }

  private fitWindow() {
    this.window?.clear().rect(0, 0, this.width, this.height).fill('white')
  }

  override destroy(options?: Parameters<View['destroy']>[0]) {
    this.scroller.destroy()
    for (const cells of this.pool.values()) for (const cell of cells) cell.destroy(options)
    super.destroy(options)
  }
}
