/** What bag and storehouse have in common: stacks of items, found by their id, their item number and their type. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { Log } from '../../core/Log.ts'

export type Stack = Proto.Common.PackItem

const COLUMNS = 4
const FEWEST_CELLS = 16

const rowOf = (itemNo: number) => ConfigManager.getConfigByKey('Item', itemNo)

export class ItemContainer {
  protected readonly byId = new Map<number, Stack>()
  private readonly byNumber = new Map<number, Stack[]>()
  protected readonly byType = new Map<number, Stack[]>()

  init() {
    this.byId.clear()
    this.byNumber.clear()
    this.byType.clear()
  }

  getItemDataByItemId(itemId: number) {
    return this.byId.get(itemId) ?? null
  }

  getItemCountByItemId(itemId: number) {
    return this.byId.get(itemId)?.itemNum ?? 0
  }

  /** Of the earliest stack only, unless all are asked for. */
  getItemCountByItemNo(itemNo: number, allStacks = false) {
    const stacks = this.byNumber.get(itemNo) ?? []
    return allStacks ? countOf(stacks) : (stacks[0]?.itemNum ?? 0)
  }

  /** Items, not stacks. */
  getTotalCount() {
    return countOf(this.byId.values())
  }

  /** The order of the windows: higher priority, then higher quality, then the lower item number. */
  sort(this: void, a: Stack, b: Stack) {
    const [first, second] = [rowOf(a.itemNo)!, rowOf(b.itemNo)!]
    return second.priority - first.priority || second.quality - first.quality || a.itemNo - b.itemNo
  }

  /** An entry's `itemNum` is the stack's new count; none left removes the stack. */
  protected update(entries: readonly Stack[]) {
    for (const entry of entries) {
      if (entry.itemNum > 0) this.put(entry)
      else this.remove(entry.itemId)
    }
  }

  /** Sorted and, if padded, filled up with empty cells to whole rows. */
  protected asCells(stacks: Stack[], padded: boolean): (Stack | undefined)[] {
    stacks.sort(this.sort)
    if (!padded) return stacks
    const length = Math.max(FEWEST_CELLS, Math.ceil(stacks.length / COLUMNS) * COLUMNS)
    return Array.from({ length }, (_, index) => stacks[index])
  }

  private put({ itemId, itemNo, itemNum, endTime }: Stack) {
    const row = rowOf(itemNo)
    if (!row) return Log.e(`add item is fail, item config is not exist! , item id is${itemId}, itemno is ${itemNo}`)
    const held = this.byId.get(itemId)
    if (held) {
      held.itemNum = itemNum
      return
    }
    const stack = { itemId, itemNo, itemNum, endTime }
    this.byId.set(itemId, stack)
    listIn(this.byNumber, itemNo).push(stack)
    listIn(this.byType, row.type).push(stack)
  }

  private remove(itemId: number) {
    const stack = this.byId.get(itemId)
    if (!stack) return
    this.byId.delete(itemId)
    for (const list of [listIn(this.byNumber, stack.itemNo), listIn(this.byType, rowOf(stack.itemNo)!.type)]) {
      list.splice(list.indexOf(stack), 1)
    }
  }
}

function listIn(index: Map<number, Stack[]>, key: number) {
  if (!index.has(key)) index.set(key, [])
  return index.get(key)!
}

function countOf(stacks: Iterable<Stack>) {
  let count = 0
  for (const { itemNum } of stacks) count += itemNum
  return count
}
