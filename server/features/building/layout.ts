/** Where buildings stand: moving them, storing them away, and whether a place is free. */
import { indexOf, SIZE } from '../../../map/geometry.ts'
import { grids } from '../../../map/grids.ts'
import type { Proto } from '../../../proto/generated/Proto.ts'
import { footprint, overlap, tilesOf } from '../../../rules/building.ts'
import { tables } from '../../../tables/tables.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { ownedAreas } from '../area.ts'
import { cardInBuilding } from '../card/cards.ts'
import { isProducing } from '../production/lines.ts'
import {
  type Building,
  buildingsOf,
  findBuilding,
  isUnderWork,
  refreshCapacities,
  rowOf,
  villageOf,
} from './village.ts'

/**
 * Changes where buildings stand and decides whether a place is allowed. Moving and taking out of
 * the store both pass the complete candidate, position and direction included, to the same
 * placement check. That check compares footprints with the ground, the player's finished areas and
 * the other buildings. Storing and taking out also recalculate capacities, while a move leaves
 * them alone.
 */
type Placed = Omit<Building, 'queueLimit'>

/**
 * The areapoint value that counts as everyone's land, in addition to the areas a player has
 * reclaimed.
 */
const COMMON_GROUND = 0

/** Moves or flips a building. Work and production go on meanwhile. */
export function moveBuilding(player: Player, { buildId, posX, posY, direction }: Proto.Building.C2G_BuildChangeLayout) {
  const buildData = findBuilding(player, buildId)
  if (!buildData) throw new Refusal('noBuilding')
  const kind = tables.BuildingDesc[rowOf(buildData).building]
  if (!kind.is_move) throw new Refusal('fixed')
  // A kind that can't turn may still be moved, as long as the request repeats its current
  // direction.
  if (!kind.is_spin && direction !== buildData.direction) throw new Refusal('cannotTurn')

  Object.assign(buildData, { posX, posY, direction })
  if (!fits(player, buildData)) throw new Refusal('noRoom')
  return { buildData }
}

/** The store: a building taken off the map keeps its id, level and slots, and grants nothing until it stands again. */
export const buildingStore: Handlers = {
  BuildStoreData: player => ({ storeList: villageOf(player).stored }),

  BuildStorePutIn(player, { buildId }) {
    const building = findBuilding(player, buildId)
    if (!building) throw new Refusal('noBuilding')
    if (isUnderWork(player, buildId) || isProducing(player, buildId)) throw new Refusal('busy')
    if (!rowOf(building).is_destroy) throw new Refusal('notStorable')
    if (cardInBuilding(player, buildId)) throw new Refusal('hasCard')

    const village = villageOf(player)
    // Position and direction are left out, since taking the building out needs new ones. The id
    // and queueLimit must be carried over, or the returning building would lose its identity and
    // slots.
    const storeData = { buildId, buildNo: building.buildNo, queueLimit: building.queueLimit }
    village.buildings = village.buildings.filter(each => each !== building)
    village.stored.push(storeData)
    refreshCapacities(player)
    const { curHuman, humanLimit } = player.role.record
    // Workers may be occupied elsewhere in the village, so removing this building must not push
    // the limit below their number. Equality is allowed: 7 busy workers with a limit of 7 pass.
    if (curHuman > humanLimit) throw new Refusal('workersBusy')
    return { storeData }
  },

  BuildStoreTakeOut(player, { buildId, posX, posY, direction }) {
    const village = villageOf(player)
    const stored = village.stored.find(each => each.buildId === buildId)
    if (!stored) throw new Refusal('noBuilding')
    const buildData = { ...stored, posX, posY, direction }
    // The building is still in the stored list at this point, so a refused place leaves both lists
    // as they were.
    if (!fits(player, buildData)) throw new Refusal('noRoom')

    village.stored = village.stored.filter(each => each !== stored)
    village.buildings.push(buildData)
    refreshCapacities(player)
    return { buildData }
  },
}

/**
 * The size comes from the kind of the building's current row, so it follows buildNo and needs no
 * id.
 */
const footprintOf = (building: Omit<Placed, 'buildId'>) =>
  footprint(tables.BuildingDesc[rowOf(building).building], building)

/** A building is never in its own way. */
export function fits(player: Player, placed: Placed): boolean {
  if (placed.direction !== 0 && placed.direction !== 1) return false
  const wanted = footprintOf(placed)
  // The maxima are the last tiles covered, so SIZE - 1 is still on the map and SIZE is not. This
  // runs before any tile becomes an index, so the grids are read only for coordinates within the
  // map.
  if (wanted.minX < 0 || wanted.minY < 0 || wanted.maxX >= SIZE || wanted.maxY >= SIZE) return false

  // Areas still being unlocked are missing from ownedAreas, so nothing can be placed there until
  // the reclaiming is confirmed.
  const land = [COMMON_GROUND, ...ownedAreas(player)]
  const isGround = (tile: number) => grids.buildpoint[tile] === 1 && land.includes(grids.areapoint[tile])
  // Skipping its own id lets a building shift by one tile onto ground it partly covers already.
  const isInTheWay = (other: Building) => other.buildId !== placed.buildId && overlap(wanted, footprintOf(other))
  // One unsuitable tile is enough to refuse the place, and so is one overlapping building.
  return tilesOf(wanted).every(([x, y]) => isGround(indexOf(x, y))) && !buildingsOf(player).some(isInTheWay)
}
