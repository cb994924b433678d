/** The one place that grants and takes items; it notes every change for the `ItemChange` push. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { Item } from '../../tables/data/items.ts'
import { Refusal } from '../Refusal.ts'
import type { Role } from '../store/Role.ts'

export type Items = readonly Proto.Common.Item[]

export interface Cause {
  /** Tells the client how to show the change; usually 0. */
  changeType?: number
}

export interface Payment extends Cause {
  /** The code of the refusal when the player holds too few. */
  orRefuse?: number
}

/** `pack_type` of the `Item` table. */
export const PackType = { Bag: 1, Storehouse: 2 } as const

export class Inventory {
  /** Changes that follow each other with one cause share a push. */
  readonly changes: Proto.Pack.G2C_PackItemChange[] = []
  private readonly counts: Record<number, number>

  constructor(role: Role) {
    this.counts = role.items
  }

  count(itemNo: number): number {
    return this.counts[itemNo] ?? 0
  }

  stacks(packType: number): Proto.Common.PackItem[] {
    const held = Object.keys(this.counts).map(Number)
    return held.filter(itemNo => Item[itemNo]?.pack_type === packType).map(itemNo => this.stack(itemNo))
  }

  give(items: Items, { changeType = 0 }: Cause = {}) {
    const sums = sumUp(items)
    for (const [itemNo, sum] of sums) if (!Number.isSafeInteger(this.count(itemNo) + sum)) throw new Refusal()
    for (const [itemNo, sum] of sums) this.change(itemNo, sum, changeType)
  }

  take(items: Items, { changeType = 0, orRefuse }: Payment = {}) {
    const sums = sumUp(items)
    for (const [itemNo, sum] of sums) if (this.count(itemNo) < sum) throw new Refusal(orRefuse)
    for (const [itemNo, sum] of sums) this.change(itemNo, -sum, changeType)
  }

  /** There is one stack of each number, so the number serves as its id. */
  private stack(itemNo: number): Proto.Common.PackItem {
    return { itemId: itemNo, itemNo, itemNum: this.count(itemNo), endTime: 0 }
  }

  private change(itemNo: number, changeNum: number, changeType: number) {
    this.counts[itemNo] = this.count(itemNo) + changeNum
    if (this.counts[itemNo] === 0) delete this.counts[itemNo]

    if (this.changes.at(-1)?.changeType !== changeType) this.changes.push({ changeType, itemsChange: [] })
    const { itemsChange } = this.changes.at(-1)!
    const earlier = itemsChange.find(change => change.itemNo === itemNo)
    if (earlier) Object.assign(earlier, this.stack(itemNo), { changeNum: earlier.changeNum + changeNum })
    else itemsChange.push({ ...this.stack(itemNo), changeNum })
  }
}

/** Lists may come straight from a request, so one that makes no sense is refused rather than logged. */
function sumUp(items: Items): Map<number, number> {
  const sums = new Map<number, number>()
  for (const { itemNo, itemNum } of items) {
    if (!Object.hasOwn(Item, itemNo) || !Number.isSafeInteger(itemNum) || itemNum < 0) throw new Refusal()
    if (itemNum > 0) sums.set(itemNo, (sums.get(itemNo) ?? 0) + itemNum)
  }
  return sums
}
