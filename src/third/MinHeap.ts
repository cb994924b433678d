/** A binary heap of numbers that gives back the one with the lowest rank first. */
export class MinHeap {
  private readonly items: number[] = []
  private readonly ranks: number[] = []

  get size() {
    return this.items.length
  }

  push(item: number, rank: number) {
    let hole = this.size
    while (hole > 0) {
      const parent = (hole - 1) >> 1
      if (this.ranks[parent] < rank) break
      this.put(hole, this.items[parent], this.ranks[parent])
      hole = parent
    }
    this.put(hole, item, rank)
  }

  /** Only while `size` is above 0. */
  pop() {
    const { items, ranks } = this
    const lowest = items[0]
    const item = items.pop()!
    const rank = ranks.pop()!
    let hole = 0
    for (let child = 1; child < items.length; child = 2 * hole + 1) {
      if (child + 1 < items.length && ranks[child + 1] < ranks[child]) child++
      if (ranks[child] >= rank) break
      this.put(hole, items[child], ranks[child])
      hole = child
    }
    if (items.length > 0) this.put(hole, item, rank)
    return lowest
  }

  private put(index: number, item: number, rank: number) {
    this.items[index] = item
    this.ranks[index] = rank
  }
}
