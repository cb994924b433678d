/** Tiles, map pixels and axis positions. */
import { beforeEach, expect, test } from 'vitest'
import { freshMap } from '../../../test/player/freshMap.ts'
import { mapMgr } from '../mapMgr.ts'

beforeEach(() => void freshMap())

test('corners and centres lie where the formulas say', () => {
  expect(mapMgr.grids.convertTileToPixelPos(0, 0)).toEqual({ x: 10500, y: 10425 })
  expect(mapMgr.grids.convertTileCenterToPixelPos(0, 0)).toEqual({ x: 10500, y: 10462.5 })
  expect(mapMgr.grids.convertTileToPixelPos(55, 65)).toEqual({ x: 9750, y: 5925 })
  const axes = mapMgr.grids.calTilePixelPos({ x: 9750, y: 5925 })!
  expect(axes.x).toBeCloseTo(56 * 83.85254915624212, 8)
  expect(axes.y).toBeCloseTo(66 * 83.85254915624212, 8)
})

test('the corner and the centre of every tile come back to it, also by way of the screen', () => {
  mapMgr.camera.scaleMap(0.737)
  const strays: string[] = []
  for (let x = 0; x < 140; x++) {
    for (let y = 0; y < 140; y++) {
      for (const point of [mapMgr.grids.convertTileToPixelPos(x, y), mapMgr.grids.convertTileCenterToPixelPos(x, y)]) {
        const back = mapMgr.camera.convertViewToPixelPos(mapMgr.camera.convertPixelToViewPos(point))
        const tile = mapMgr.grids.convertPixelToTilePos(back.x, back.y)
        if (tile?.x !== x || tile.y !== y) strays.push(`${x},${y}`)
      }
    }
  }
  expect(strays).toEqual([])
})

test.each([
  ['just under a corner', 9750, 5924.999, { x: 56, y: 66 }],
  ['the top corner', 10500, 10500, { x: -1, y: -1 }],
  ['above the map', 10500, 10501, undefined],
  ['beside the lower left edge', 100, 100, undefined],
  ['no number', Number.NaN, 0, undefined],
])('%s', (_where, x, y, tile) => {
  expect(mapMgr.grids.convertPixelToTilePos(x, y)).toEqual(tile)
})
