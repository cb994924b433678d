/** Routes on small drawn grids, and on random ones against a plain search. */
import { expect, test } from 'vitest'
import { PathFinding } from './PathFinding.ts'

/** A digit is a tile's type and its cost; 0 blocks. */
function lay(rows: string[]) {
  // PathFinding is one object shared by all cases, so the types and costs of the previous one are
  // cleared first. The size follows because it makes a new grid, which would drop tiles already
  // set.
  PathFinding.init()
  PathFinding.setGridSize(rows[0].length, rows.length)
  PathFinding.setWalkableGridType([1, 2])
  PathFinding.setGridTypeCost(2, 2)
  for (const [y, row] of rows.entries())
    for (const [x, type] of [...row].entries()) PathFinding.setGridType(x, y, +type)
}

// In the first case the straight way costs 2+2+2+1 = 7, the detour six steps of 1. In the last,
// (4,0) would be the walkable tile (1,1) if the rows were laid end to end.
test.each([
  ['a longer road is cheaper', ['12221', '11111'], '0,0 0,1 1,1 2,1 3,1 4,1 4,0'],
  ['a walker leaves a tile that was built on', ['02222'], '0,0 1,0 2,0 3,0 4,0'],
  ['the target is blocked', ['22220'], ''],
  ['neither diagonals nor the edge lead through a wall', ['22022', '22202'], ''],
  ['the target is off the grid', ['222', '222'], ''],
])('%s', (_, rows, route) => {
  lay(rows)
  const tiles = PathFinding.findPath(0, 0, 4, 0).map(({ x, y }) => `${x},${y}`)
  expect(tiles.join(' ')).toBe(route)
})

test('no route is dearer than the cheapest', () => {
  let seed = 1
  const randomType = () => {
    seed = (seed * 48271) % 2147483647
    return '011222'[seed % 6]
  }
  const rows = Array.from({ length: 15 }, () => Array.from({ length: 20 }, randomType).join(''))
  const cheapest = rows.map(row => [...row].map(() => Infinity))
  const flood = (x: number, y: number, cost: number) => {
    // A tile is walked through again only when reached more cheaply, which ends the recursion.
    if (cost >= cheapest[y][x]) return
    cheapest[y][x] = cost
    for (const [toX, toY] of [
      [x - 1, y],
      [x + 1, y],
      [x, y - 1],
      [x, y + 1],
    ]) {
      // Off the grid gives NaN and a wall 0; neither is entered.
      const step = Number(rows[toY]?.[toX])
      if (step) flood(toX, toY, cost + step)
    }
  }
  flood(10, 7, 0)
  lay(rows)
  // The start tile is cut off, since only entered tiles cost. An empty route sums to 0.
  const costTo = (x: number, y: number) => {
    const steps = PathFinding.findPath(10, 7, x, y).slice(1)
    return steps.reduce((sum, tile) => sum + Number(rows[tile.y][tile.x]), 0)
  }
  expect(cheapest.flat().filter(Number.isFinite).length).toBeGreaterThan(200)
  expect(cheapest.map((row, y) => row.map((_, x) => costTo(x, y)))).toEqual(
    cheapest.map(row => row.map(cost => (cost === Infinity ? 0 : cost))),
  )
})
