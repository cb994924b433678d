/** Records for a village of any size, beyond what a player can own: all land reclaimed, every workshop at work. */
import { indexOf, type Tile, tileOf } from '../../map/geometry.ts'
import { grids } from '../../map/grids.ts'
import { START_TILES } from '../../map/plan/start.ts'
import { footprint, tilesOf } from '../../rules/building.ts'
import type { BuildingRow } from '../../tables/generated/Tables.ts'
import { tables } from '../../tables/tables.ts'

const MIDDLE: Tile = [58, 68]
/** Buildings stand close together in blocks of this many tiles, with a lane between the blocks. */
const BLOCK = 6
const FIRST_ID = 1000

/** The buildings to add to those of the first day, so that there are `count`. */
export function planVillage(count: number) {
  const distance = ([x, y]: Tile) => Math.hypot(x - MIDDLE[0], y - MIDDLE[1])
  const isLane = ([x, y]: Tile) => x % (BLOCK + 1) === 0 || y % (BLOCK + 1) === 0
  const tiles = grids.buildpoint
    .flatMap((isBuildable, index) => (isBuildable && !START_TILES.has(index) ? [tileOf(index)] : []))
    .filter(tile => !isLane(tile))
    .sort((a, b) => distance(a) - distance(b))
  const free = new Set(tiles.map(tile => indexOf(...tile)))
  const choice = oneLevelOfEachKind()

  function place(row: BuildingRow) {
    const under = ([posX, posY]: Tile) =>
      tilesOf(footprint(tables.BuildingDesc[row.building], { posX, posY, direction: 0 })).map(tile => indexOf(...tile))
    const front = tiles.find(tile => free.has(indexOf(...tile)) && under(tile).every(index => free.has(index)))
    if (front) for (const index of under(front)) free.delete(index)
    return front
  }

  const plan = []
  // Where a large one finds no room any more, smaller ones still do.
  for (let i = 0; plan.length < count - Object.keys(tables.InitBuilding).length; i++) {
    if (free.size === 0) throw new Error(`There is no room for ${count} buildings`)
    const row = choice[(i * 37) % choice.length]
    const [posX, posY] = place(row) ?? []
    if (posX === undefined || posY === undefined) continue
    const record = { buildId: FIRST_ID + i, buildNo: row.id, posX, posY, direction: 0, queueLimit: 2 }
    plan.push({ record, productNo: row.product.at(0) })
  }
  return plan
}

/** Houses and workshops, which have levels, count three times: else ornaments would fill the village. */
function oneLevelOfEachKind() {
  const given = Object.values(tables.InitBuilding).map(row => tables.Building[row.building].building)
  const rows = Object.values(tables.Building).filter(row => row.level > 0 && !given.includes(row.building))
  return [...new Set(rows.map(row => row.building))].flatMap((kind, index) => {
    const levels = rows.filter(row => row.building === kind)
    return Array<BuildingRow>(levels.length > 1 ? 3 : 1).fill(levels[index % levels.length])
  })
}
