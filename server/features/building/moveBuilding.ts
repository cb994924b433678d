/** Moves or flips a building. Work and production go on meanwhile. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { fits } from './fits.ts'
import { findBuilding, rowOf } from './village.ts'

/**
 * Lets a player put a building elsewhere on the map or turn it. The request is checked against the
 * building's kind first, then the new place goes into the stored record, and `fits` judges that
 * record. Each refusal carries its own number from `CODE`.
 */
const CODE = { place: 1, fixed: 2, noBuilding: 3, cannotFlip: 4 }

export function moveBuilding(player: Player, { buildId, posX, posY, direction }: Proto.Building.C2G_BuildChangeLayout) {
  const buildData = findBuilding(player, buildId)
  if (!buildData) throw new Refusal(CODE.noBuilding)
  const kind = tables.BuildingDesc[rowOf(buildData).building]
  if (!kind.is_move) throw new Refusal(CODE.fixed)
  // A kind without `is_spin` must be sent with the direction it already has: stored 1 and sent 1
  // passes, sent 2 is refused.
  if (!kind.is_spin && direction !== buildData.direction) throw new Refusal(CODE.cannotFlip)

  Object.assign(buildData, { posX, posY, direction })
  // `fits` gets no separate position, so it has to run after the assignment.
  if (!fits(player, buildData)) throw new Refusal(CODE.place)
  return { buildData }
}
