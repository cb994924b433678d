/** Whether a building can stand at a place: on building ground that the player owns, and clear of all others. */
import { indexOf, SIZE } from '../../../map/geometry.ts'
import { grids } from '../../../map/grids.ts'
import { footprint, overlap, tilesOf } from '../../../rules/building.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { ownedAreas } from '../area/ownedAreas.ts'
import { type Building, buildingsOf, rowOf } from './village.ts'

type Placed = Omit<Building, 'queueLimit'>

const COMMON_GROUND = 0

const footprintOf = (building: Omit<Placed, 'buildId'>) =>
  footprint(tables.BuildingDesc[rowOf(building).building], building)

/** The map marks these tiles as taken, but they are free once their building has moved. */
let startTiles: Set<number> | undefined
function wasBuiltOn(tile: number): boolean {
  startTiles ??= new Set(
    Object.values(tables.InitBuilding)
      .flatMap(start => tilesOf(footprintOf({ ...start, buildNo: start.building })))
      .map(([x, y]) => indexOf(x, y)),
  )
  return startTiles.has(tile)
}

/** A building is never in its own way. */
export function fits(player: Player, placed: Placed): boolean {
  if (placed.direction !== 0 && placed.direction !== 1) return false
  const wanted = footprintOf(placed)
  if (wanted.minX < 0 || wanted.minY < 0 || wanted.maxX >= SIZE || wanted.maxY >= SIZE) return false

  const land = [COMMON_GROUND, ...ownedAreas(player)]
  const isGround = (tile: number) =>
    (grids.buildpoint[tile] === 1 || wasBuiltOn(tile)) && land.includes(grids.areapoint[tile])
  const isInTheWay = (other: Building) => other.buildId !== placed.buildId && overlap(wanted, footprintOf(other))
  return tilesOf(wanted).every(([x, y]) => isGround(indexOf(x, y))) && !buildingsOf(player).some(isInTheWay)
}
