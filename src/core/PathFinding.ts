/** Walking routes over the map's tiles, four neighbours each. Every tile has a type, and every walkable type a cost. */
import type { Point } from '../engine/index.ts'
import { GridPathFinder } from '../third/GridPathFinder.ts'

class Routes {
  private finder = new GridPathFinder(0, 0)
  private walkableTypes: readonly number[] = []
  private readonly costs = new Map<number, number>()

  init() {
    this.setGridSize(0, 0)
    this.walkableTypes = []
    this.costs.clear()
  }

  /** A new grid, all of type 0. */
  setGridSize(width: number, height: number) {
    this.finder = new GridPathFinder(width, height)
  }

  /** Types are 0 to 255. */
  setGridType(x: number, y: number, type: number) {
    this.finder.setType(x, y, type)
  }

  /** Every other type blocks. */
  setWalkableGridType(types: readonly number[]) {
    this.walkableTypes = [...types]
  }

  /** Of stepping onto such a tile; 1 unless set. */
  setGridTypeCost(type: number, cost: number) {
    this.costs.set(type, cost)
  }

  /** A cheapest route, from the start tile (which may be blocked) to the target; empty when there is no way. */
  findPath(startX: number, startY: number, targetX: number, targetY: number): Point[] {
    const costs = new Map(this.walkableTypes.map(type => [type, this.costs.get(type) ?? 1]))
    return this.finder.find({ x: startX, y: startY }, { x: targetX, y: targetY }, costs)
  }
}

export const PathFinding = new Routes()
