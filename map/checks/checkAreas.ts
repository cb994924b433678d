/** Areas: numbers without gaps, fit sizes, compact shapes, and a way to each of them. */
import type { InitAreaRow } from '../../tables/generated/Tables.ts'
import { AREA_COUNT, AREA_SIZE, areas } from '../areas/areas.ts'
import { groups } from '../areas/partition.ts'
import { indexOf, type Tile, tileOf } from '../geometry.ts'
import { SIGN_OF_AREA } from '../plan/fixed.ts'
import { FREE_AT_START } from '../plan/start.ts'
import { type Breaches, type Survey, show, valueAt } from './Survey.ts'

export function* checkAreas(map: Survey): Breaches {
  const tilesOf = tilesByArea(map.grids.areapoint)
  const rows = Object.keys(map.areaRows).length
  if (tilesOf.size !== AREA_COUNT || rows !== AREA_COUNT) {
    yield `${tilesOf.size} areas on the map and ${rows} in the table, not ${AREA_COUNT}`
  }
  for (let id = 1; id <= AREA_COUNT; id++) {
    const [tiles, row] = [tilesOf.get(id), map.areaRows[id]]
    const faults =
      tiles && row ? [...shape(tiles), ...room(map, row, tiles), ...sign(map, row), ...wayTo(row)] : ['is missing']
    for (const fault of faults) yield `area ${id}: ${fault}`
  }
}

function tilesByArea(areapoint: number[]) {
  const tilesOf = new Map<number, Tile[]>()
  for (const [index, id] of areapoint.entries()) {
    if (id) tilesOf.set(id, [...(tilesOf.get(id) ?? []), tileOf(index)])
  }
  return tilesOf
}

function* shape(tiles: Tile[]): Breaches {
  const { least, most } = AREA_SIZE
  if (tiles.length < least || tiles.length > most) yield `has ${tiles.length} tiles, not ${least} to ${most}`
  const pieces = groups(tiles.map(tile => indexOf(...tile))).length
  if (pieces > 1) yield `is in ${pieces} pieces`
  const extent = (values: number[]) => Math.max(...values) - Math.min(...values) + 1
  const rectangle = extent(tiles.map(([x]) => x)) * extent(tiles.map(([, y]) => y))
  if (tiles.length < rectangle / 2) yield 'fills less than half of its rectangle'
}

/** Room for buildings and for people. */
function* room({ grids }: Survey, { id, npc_num }: InitAreaRow, tiles: Tile[]): Breaches {
  const count = (grid: number[]) => tiles.filter(tile => valueAt(grid, tile)).length
  const free = count(grids.buildpoint)
  const needed = tiles.length * (FREE_AT_START.includes(id) ? 0.25 : 0.5)
  if (free < needed) yield `leaves only ${free} of ${tiles.length} tiles to build on`
  if (count(grids.waypoint) <= npc_num) yield `has no room for its ${npc_num} villagers`
}

function* sign({ grids }: Survey, { id, name, ui_tile_pos: tile }: InitAreaRow): Breaches {
  const under = valueAt(grids.areapoint, tile)
  if (under !== id) yield `its sign ${show(tile)} stands on area ${under}`
  if (!valueAt(grids.waypoint, tile)) yield `something stands on its sign's tile ${show(tile)}`
  if (id in SIGN_OF_AREA && show(tile) !== show(SIGN_OF_AREA[id])) yield `its sign is not at ${show(SIGN_OF_AREA[id])}`
  if (name.length < 2 || name.length > 5) yield `the name "${name}" does not fit on its sign`
}

/** The first area to reclaim lies behind two of the free ones. */
const FIRST_LOCKED = { id: 5, after: [3, 4] }

function* wayTo({ id, pre_click: before }: InitAreaRow): Breaches {
  const isNear = id === 1 || before.every(other => other < id && areas[id - 1].neighbours.includes(other))
  if (!isNear) yield `opens after ${show(before)}, not all of them earlier neighbours`
  if (id === FIRST_LOCKED.id && show(before) !== show(FIRST_LOCKED.after)) {
    yield `must open after ${show(FIRST_LOCKED.after)}`
  }
}
