/** The geometry of a list: which items are in view, and where. A line is one item, a row of a grid, or a page. */
import type { Container } from 'pixi.js'
import type { Component } from '../component/Component.ts'
import type { Axis, Edges, Pair } from '../shared/layout.ts'
import { arrangeNow, arrangeView } from '../view/arranging.ts'
import { View } from '../view/View.ts'
import { FOLDED, Lines } from './Lines.ts'
import { ScrollView } from './ScrollView.ts'

/** Rows may turn out larger or smaller than thought, or folded, and so bring others into view. */
const MOST_ROUNDS = 100

/** On another page, or hidden by the code. What is only not on the screen yet is filled all the same. */
const isPutAway = (view: Container | null): boolean => !!view && (!view.visible || isPutAway(view.parent))

export abstract class ListLayout extends ScrollView {
  layout: 'column' | 'row' | 'grid' | 'pages' = 'column'
  columns = 1
  rows = 1
  /** Only the items in view have a component. */
  virtual = false

  protected readonly lines = new Lines()
  protected count = 0
  readonly #content = this.addChild(new View())
  readonly #gaps: Pair = [0, 0]
  #padding: Edges = [0, 0, 0, 0]
  #isFilling = false
  #lastLength = 0

  set gap(gap: number) {
    this.columnGap = this.rowGap = gap
  }

  get columnGap() {
    return this.#gaps[0]
  }
  set columnGap(gap) {
    this.#gaps[0] = gap
    this.layOut()
  }

  get rowGap() {
    return this.#gaps[1]
  }
  set rowGap(gap) {
    this.#gaps[1] = gap
    this.layOut()
  }

  /** Left, top, right, bottom. */
  get padding() {
    return this.#padding
  }
  set padding(padding) {
    this.#padding = padding
    this.layOut()
  }

  /** The first item of which something is seen; -1 in an empty list. */
  get firstInView() {
    return this.count > 0 ? this.lines.at(this.scrollPosition + this.#gaps[this.axis]) * this.perLine : -1
  }

  isInView(index: number) {
    const line = Math.floor(index / this.perLine)
    const hasBegun = this.lines.startOf(line) < this.scrollPosition + this.viewLength
    return index >= this.firstInView && index >= 0 && index < this.count && hasBegun
  }

  /** Brings an item to the beginning. Rows on the way may turn out larger than thought, so it looks again. */
  scrollToItem(index: number, animated = false) {
    const line = Math.floor(index / this.perLine)
    const target = () => Math.min(this.lines.startOf(line) - this.#padding[this.axis], this.end)
    arrangeNow()
    this.scrollTo(target(), animated)
    for (let round = 0; !animated && round < 5 && this.scrollPosition !== target(); round++) this.scrollTo(target())
  }

  /** Onwards by so many lines, or back. */
  scrollByLines(count: number, animated = false) {
    const line = this.lines.at(this.scroller.destination + this.#padding[this.axis] + 1)
    this.scrollToItem((line + count) * this.perLine, animated)
  }

  /** With `width` or `height` set to 'content', a list is as long as its items. */
  override naturalSize(axis: Axis) {
    if (this.rules.size[axis] !== 'content') return 0
    if (axis === this.axis && !this.page) return this.contentLength
    const across = this.#countsInLine[axis]
    return across * (this.usualSize(axis) + this.#gaps[axis]) - this.#gaps[axis] + this.#paddingAlong(axis)
  }

  /** The size of the usual item before one has been seen. */
  protected abstract usualSize(axis: Axis): number
  /** The filled components of these items; all others are put away. */
  protected abstract cellsFor(first: number, last: number): Component[]
  /** The first item that has a component. */
  protected abstract get firstWithCell(): number

  protected get axis(): Axis {
    return this.layout === 'row' || this.layout === 'pages' ? 0 : 1
  }

  protected get content() {
    return this.#content
  }

  protected get contentLength() {
    return this.lines.total
  }

  protected override get page() {
    return this.layout === 'pages' ? this.width : 0
  }

  /** How many it shows without scrolling. None while it has no size: on a hidden page, or if it grows with them. */
  protected get roomForItems() {
    const length = this.page || this.usualSize(this.axis) + this.#gaps[this.axis]
    return Math.ceil(this.viewLength / length) * this.perLine
  }

  protected get perLine() {
    return this.#countsInLine[0] * this.#countsInLine[1]
  }

  /** After the number of items or a distance has changed. */
  protected layOut() {
    if (this.count === 0 && this.lines.count === 0) return
    const { axis, page } = this
    const spacing = { gap: this.#gaps[axis], before: this.#padding[axis], after: this.#padding[axis + 2] }
    const pages = { gap: 0, before: 0, after: 0 }
    this.lines.reset(Math.ceil(this.count / this.perLine), page || this.usualSize(axis), page ? pages : spacing)
    this.showContent()
  }

  protected override onResize() {
    this.layOut()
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

  /** Returns whether a line was not as large as thought. */
  #fill() {
    this.keepPosition()
    const { perLine, lines } = this
    const [first, last] = this.#linesToFill()
    const standing = Math.floor(this.firstWithCell / perLine)
    const cells = this.cellsFor(first * perLine, Math.min((last + 1) * perLine, this.count) - 1)
    let wasWrong = false

    for (let line = first; line <= last; line++) {
      const own = cells.slice((line - first) * perLine, (line - first + 1) * perLine)
      const difference = lines.correct(line, this.page || Math.max(...own.map(cell => this.#lengthOf(cell))))
      // A line that comes in from above has another size than thought: what is seen already must not jump.
      if (line < standing && standing <= last && this.scrollPosition > 0) this.scroller.position += difference
      wasWrong ||= difference !== 0
    }
    for (const [number, cell] of cells.entries()) this.#place(cell, first * perLine + number)
    return wasWrong
  }

  #linesToFill() {
    const { lines, axis, scrollPosition } = this
    if (!this.virtual || lines.count === 0) return [0, lines.count - 1]
    if (isPutAway(this)) return [0, -1]
    const grows = this.rules.size[axis] === 'content'
    const room = grows ? (this.rules.max?.[axis] ?? Number.POSITIVE_INFINITY) : this.viewLength
    return [lines.at(scrollPosition), lines.at(scrollPosition + room)]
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
      const start = axis === this.axis ? this.lines.startOf(Math.floor(index / this.perLine)) : 0
      cell.moveTo(axis, axis === this.axis && !this.page ? start : start + inLine)
    }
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
}
