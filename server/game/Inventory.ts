/** The one place where the counts of items change; it notes every change for the `ItemChange` push. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { Item } from '../../tables/data/items.ts'
import type { RefusalName } from '../../tables/generated/Refusals.ts'
import { Refusal } from '../Refusal.ts'
import type { Role } from '../store/Role.ts'

export type Items = readonly Proto.Common.Item[]

export interface Cause {
  /** Tells the client how to show the change; usually 0. */
  changeType?: number
  /** What only comes back is no gain: no `itemGained` is emitted, so that no task counts it. */
  isRefund?: boolean
  /** A task pays it: it moves no other task on. */
  isTaskReward?: boolean
}

export interface Payment extends Cause {
  /** Why, when the player holds too few. */
  orRefuse?: RefusalName
}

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

  add({ itemNo, itemNum }: Proto.Common.Item, { changeType = 0 }: Cause = {}) {
    if (!Number.isSafeInteger(this.count(itemNo) + itemNum)) throw new Refusal()
    this.change(itemNo, itemNum, changeType)
  }

  remove({ itemNo, itemNum }: Proto.Common.Item, { changeType = 0, orRefuse }: Payment = {}) {
    if (this.count(itemNo) < itemNum) throw new Refusal(orRefuse)
    this.change(itemNo, -itemNum, changeType)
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
