/** Rows, columns, grids and pages of components: say how many items there are and how one is filled. */
import type { Container, FederatedPointerEvent } from 'pixi.js'
import type { Component } from '../component/Component.ts'
import { Packages } from '../packages/Packages.ts'
import type { Axis } from '../shared/layout.ts'
import { arrangeView } from '../view/arranging.ts'
import { Cells } from './Cells.ts'
import { ListLayout } from './ListLayout.ts'

/** Size of a row that depends on its content, until it has been seen. */
const GUESS = 100

export class List<Item extends Component = Component> extends ListLayout {
  /** Addresses of the components that may appear; the first is the usual one. */
  kinds: string[] = []
  /** A tap selects an item. */
  selectable = false

  /** Fills one item. Set it before `numItems`. An item that it makes invisible takes no room. */
  renderItem?: (index: number, item: Item) => void
  /** Names the component of an item, where there are several kinds. */
  kindOf?: (index: number) => string
  /** `touched` is the name of the item's element under the finger, if it has one. */
  onItemTap?: (item: Item, index: number, touched?: string) => void

  readonly #cells = new Cells<Item>(this.content, cell => this.#adopt(cell))
  /** Cells that have to be filled again. */
  readonly #stale = new Set<Item>()
  #selectedIndex = -1

  constructor() {
    super()
    this.on('destroyed', () => this.#cells.destroyPool())
  }

  /** Setting it fills all items again, also when the number stays. 0 puts all components back into the pool. */
  get numItems() {
    return this.count
  }
  set numItems(count) {
    this.count = count
    if (this.#selectedIndex >= count) this.#selectedIndex = -1
    this.refresh()
  }

  refresh() {
    for (const cell of this.#cells.shown.values()) this.#stale.add(cell)
    this.layOut()
  }

  /** For idle time: makes the components that it will show first. */
  prepare() {
    if (this.count === 0 && this.kinds.length > 0)
      this.#cells.prepare(this.#addressOf(this.kinds[0]), this.roomForItems)
  }

  /** For a list that is not virtual: one more item, from the pool, for the caller to fill. */
  addItem(kind = this.kinds[0]) {
    const cell = this.#cells.take(this.count, this.#addressOf(kind))
    this.#stale.delete(cell)
    this.#showSelection(cell, this.count++)
    this.layOut()
    return cell
  }

  removeItem(index: number) {
    if (index < 0 || index >= this.count) return
    this.#cells.remove(index)
    if (index <= this.#selectedIndex) this.#selectedIndex = index < this.#selectedIndex ? this.#selectedIndex - 1 : -1
    this.count--
    this.layOut()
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

  protected usualSize(axis: Axis) {
    const { w, h } = Packages.componentAt(this.kinds[0])
    const size = axis === 0 ? w : h
    return typeof size === 'number' ? size : GUESS
  }

  protected get firstWithCell() {
    return Math.min(...this.#cells.shown.keys())
  }

  protected cellsFor(first: number, last: number) {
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
