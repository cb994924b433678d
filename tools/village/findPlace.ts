/** A free place for a new building on reclaimed land, as near to the main house as possible. */
import { indexOf, tileOf } from '../../map/geometry.ts'
import { grids } from '../../map/grids.ts'
import { AreaStatus } from '../../rules/area.ts'
import { footprint, type Place, tilesOf } from '../../rules/building.ts'
import { MAIN_HOUSE } from '../../tables/ids.ts'
import { tables } from '../../tables/tables.ts'
import type { Sight } from './Sight.ts'

/**
 * Tries each free tile as the position of the building and returns the nearest one where the whole
 * footprint fits, or undefined if there is none. The buildable tiles are listed once, when the
 * module loads; land and buildings are read anew on each call.
 */
const BUILDABLE = grids.buildpoint.flatMap((isBuildable, index) => (isBuildable ? [index] : []))

/**
 * Tiles become index numbers because a Set compares arrays by identity, not by content.
 */
const covered = (kind: number, place: Place) =>
  tilesOf(footprint(tables.BuildingDesc[kind], place)).map(tile => indexOf(...tile))

export function findPlace({ areas, sites }: Sight, kind: number): Place | undefined {
  // Land still being reclaimed does not count.
  const reclaimed = new Set(areas.filter(area => area.status === AreaStatus.finish).map(area => area.areaId))
  const taken = new Set(sites.flatMap(site => covered(site.row.building, site)))
  const free = new Set(BUILDABLE.filter(tile => reclaimed.has(grids.areapoint[tile]) && !taken.has(tile)))
  const home = sites.find(site => site.row.building === MAIN_HOUSE)!
  // From a house at 10, 10 to a place at 13, 14 the distance is 5.
  const distance = ({ posX, posY }: Place) => Math.hypot(posX - home.posX, posY - home.posY)
  return Array.from(free, tileOf)
    .map(([posX, posY]) => ({ posX, posY, direction: 0 }))
    .filter(place => covered(kind, place).every(tile => free.has(tile)))
    .sort((a, b) => distance(a) - distance(b))[0]
}
