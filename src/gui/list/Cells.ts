/** The components that show the items of a list, by item number, and the pool of those that show none. */
import type { Component } from '../component/Component.ts'
import { create } from '../packages/create.ts'
import type { View } from '../view/View.ts'

export class Cells<Cell extends Component> {
  shown = new Map<number, Cell>()
  private readonly pool: Cell[] = []

  constructor(
    private readonly holder: View,
    private readonly onCreate: (cell: Cell) => void,
  ) {}

  indexOf(cell: Cell) {
    for (const [index, other] of this.shown) if (other === cell) return index
    return -1
  }

  /** The cell that the item has stays if it is of that kind: a finger may lie on it. */
  take(index: number, kind: string) {
    const present = this.shown.get(index)
    if (present?.address === kind) return present
    this.putAway(index)

    const pooled = this.pool.findLastIndex(cell => cell.address === kind)
    const cell = pooled < 0 ? this.make(kind) : this.pool.splice(pooled, 1)[0]
    cell.visible = true
    this.shown.set(index, cell)
    return this.holder.addChild(cell)
  }

  /** One more for the pool. */
  prepare(kind: string) {
    this.pool.push(this.make(kind))
  }

  keepOnly(first: number, last: number) {
    for (const index of this.shown.keys()) if (index < first || index > last) this.putAway(index)
  }

  /** The items behind it move up. */
  remove(index: number) {
    this.putAway(index)
    this.shown = new Map([...this.shown].map(([other, cell]) => [other > index ? other - 1 : other, cell]))
  }

  destroyPool() {
    for (const cell of this.pool.splice(0)) cell.destroy()
  }

  private make(kind: string) {
    const cell = create<Cell>(kind)
    this.onCreate(cell)
    return cell
  }

  private putAway(index: number) {
    const cell = this.shown.get(index)
    if (!cell) return
    this.shown.delete(index)
    cell.removeFromParent()
    this.pool.push(cell)
  }
}
