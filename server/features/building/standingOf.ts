/** A player as the shared rules for building and reclaiming see one. */
import type { Standing } from '../../../rules/building.ts'
import type { Player } from '../../game/Player.ts'
import { mainHouseLevel, rowOf, villageOf } from './village.ts'
import { freeWorkers } from './workers.ts'

/**
 * Gathers a role's levels, free workers and table rows into the one object that the shared rules
 * take, so that they need no `Player`. It changes nothing, and it relies on the village having a
 * main house.
 */
export function standingOf(player: Player): Standing {
  const { buildings, stored, times } = villageOf(player)
  return {
    level: player.role.record.level,
    houseLevel: mainHouseLevel(player),
    freeWorkers: freeWorkers(player),
    rows: buildings.map(rowOf),
    storedRows: stored.map(rowOf),
    // A row that was never begun has no entry and counts as 0.
    times: buildNo => times[buildNo] ?? 0,
    count: player.count,
  }
}
