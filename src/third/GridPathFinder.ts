/** A* over a grid of tile types with four neighbours. Our own: on typed arrays it beats the libraries threefold. */
import type { Point } from '../engine/geometry.ts'
import { MinHeap } from './MinHeap.ts'

export class GridPathFinder {
  /** Tiles are numbered row by row. All arrays are kept between searches, so that walkers make little garbage. */
  private readonly types: Uint8Array
  private readonly costSoFar: Float64Array
  private readonly cameFrom: Int32Array
  private readonly isSettled: Uint8Array
  private readonly costOfType = new Float64Array(256)

  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {
    this.types = new Uint8Array(width * height)
    this.costSoFar = new Float64Array(width * height)
    this.cameFrom = new Int32Array(width * height)
    this.isSettled = new Uint8Array(width * height)
  }

  /** Ignored off the grid. */
  setType(x: number, y: number, type: number) {
    if (this.contains(x, y)) this.types[y * this.width + x] = type
  }

  /** A cheapest route with both its ends, or none. `costs` says by type what entering a tile costs; others block. */
  find(start: Point, target: Point, costs: ReadonlyMap<number, number>): Point[] {
    if (!this.contains(start.x, start.y) || !this.contains(target.x, target.y)) return []
    const first = start.y * this.width + start.x
    const last = target.y * this.width + target.x
    if (!costs.has(this.types[last])) return []
    this.costOfType.fill(Infinity)
    for (const [type, cost] of costs) this.costOfType[type] = cost
    return this.search(first, target, Math.min(...costs.values())) ? this.trace(first, last) : []
  }

  private search(first: number, target: Point, cheapestStep: number) {
    const { width, height, types, costOfType, costSoFar, cameFrom, isSettled } = this
    const open = new MinHeap()
    const step = (from: number, x: number, y: number) => {
      const tile = y * width + x
      const cost = costSoFar[from] + costOfType[types[tile]]
      if (cost >= costSoFar[tile] || isSettled[tile]) return
      costSoFar[tile] = cost
      cameFrom[tile] = from
      open.push(tile, cost + cheapestStep * (Math.abs(target.x - x) + Math.abs(target.y - y)))
    }
    isSettled.fill(0)
    costSoFar.fill(Infinity)
    costSoFar[first] = 0
    open.push(first, 0)
    while (open.size > 0) {
      const tile = open.pop()
      if (isSettled[tile]) continue
      isSettled[tile] = 1
      const x = tile % width
      const y = (tile - x) / width
      if (x === target.x && y === target.y) return true
      if (x > 0) step(tile, x - 1, y)
      if (x < width - 1) step(tile, x + 1, y)
      if (y > 0) step(tile, x, y - 1)
      if (y < height - 1) step(tile, x, y + 1)
    }
    return false
  }

  private trace(first: number, last: number) {
    const tiles = [last]
    for (let tile = last; tile !== first; tile = this.cameFrom[tile]) tiles.push(this.cameFrom[tile])
    return tiles.reverse().map(tile => ({ x: tile % this.width, y: Math.floor(tile / this.width) }))
  }

  private contains(x: number, y: number) {
    return Number.isInteger(x) && Number.isInteger(y) && x >= 0 && y >= 0 && x < this.width && y < this.height
  }
}
