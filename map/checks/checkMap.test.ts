/** Mistakes planted in the real map are found and named. */
import { expect, test } from 'vitest'
import { INIT_AREA } from '../areas/table.ts'
import { indexOf, toPixel } from '../geometry.ts'
import { layOutMap } from '../layOutMap.ts'
import { checkMap } from './checkMap.ts'
import type { Survey } from './Survey.ts'

const layout = layOutMap()
const pictures = [...new Set(Object.values(layout.groups).flatMap(objects => objects.map(object => object.image)))]
const sound: Survey = { ...layout, areaRows: INIT_AREA, pictures }

const set = (layer: number[], value: number, ...tiles: [number, number][]) => {
  for (const tile of tiles) layer[indexOf(...tile)] = value
}

test('the map as it is has no breach', () => {
  expect(checkMap(sound)).toEqual([])
})

test.each<[string, (map: Survey) => unknown]>([
  ['area 9: is in 2 pieces', map => set(map.grids.areapoint, 9, [1, 1])],
  ['area 9: is missing', map => delete map.areaRows[9]],
  ['area 9: its sign (55, 65) stands on area 1', map => Object.assign(map.areaRows[9], { ui_tile_pos: [55, 65] })],
  ['area 9: opens after (100), not all', map => Object.assign(map.areaRows[9], { pre_click: [100] })],
  ['area 9: leaves only 0 of', map => map.grids.buildpoint.fill(0)],
  ['pedlars: tile (49, 70) is not walkable', map => set(map.grids.waypoint, 0, [49, 70])],
  ['animal 3: no way from the entry', map => set(map.grids.waypoint, 0, [60, 79], [62, 79], [61, 78], [61, 80])],
  ['first fields: tile (56, 64) cannot be built on', map => set(map.grids.buildpoint, 0, [56, 64])],
  ['tile (52, 62) could not be used again', map => set(map.grids.buildpoint, 0, [52, 62])],
  ['tile (55, 65) has no ground', map => set(map.drawn.earth, 0, [55, 65])],
  ['tile (45, 60) is not water', map => set(map.drawn.water, 0, [45, 60])],
  ['no such picture', map => Object.assign(map.groups.static[0], { image: 'dragon' })],
  ['stands outside the map', map => Object.assign(map.groups.static[0], { x: 0, y: 0 })],
  ['covers no locked area', map => Object.assign(map.groups.lockGroup[0], toPixel(55.5, 65.5))],
  ['area 5: has no cover', map => map.groups.lockGroup.splice(0)],
  ['picture "dragon" is drawn, but stands nowhere', map => map.pictures.push('dragon')],
])('%s', (breach, plant) => {
  const map = structuredClone(sound)
  plant(map)
  expect(checkMap(map)).toContainEqual(expect.stringContaining(breach))
})
