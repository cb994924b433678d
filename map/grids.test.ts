/** Players' buildings and reclaimed areas are stored by tile and number: the land under them must not move. */
import { createHash } from 'node:crypto'
import { expect, test } from 'vitest'
import { NpcPoint } from '../tables/data/people.ts'
import { indexOf } from './geometry.ts'
import { grids } from './grids.ts'

test('the land is the same as ever, on every machine', () => {
  const digests = Object.entries(grids).map(([name, grid]) => [
    name,
    createHash('sha1').update(grid.join()).digest('hex').slice(0, 12),
  ])
  expect(Object.fromEntries(digests)).toMatchInlineSnapshot(`
    {
      "areapoint": "a35d75966030",
      "buildpoint": "2d7f948fa11f",
      "waypoint": "d4c2eda54492",
    }
  `)
})

test('nobody sits or waits where a player can build', () => {
  const places = Object.values(NpcPoint).flatMap(({ points }) => points)
  expect(places.filter(({ x, y }) => grids.buildpoint[indexOf(x, y)])).toEqual([])
})
