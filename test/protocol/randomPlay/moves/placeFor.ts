/** A place for a building: mostly one that the server will take, else the last one tried. */

import { tileOf } from '../../../../map/geometry.ts'
import { grids } from '../../../../map/grids.ts'
import type { Random } from '../../../../map/random.ts'
import { ownedAreas } from '../../../../server/features/area.ts'
import { fits } from '../../../../server/features/building/layout.ts'
import type { Player } from '../../../../server/game/Player.ts'

/**
 * Picks random tiles of buildable ground in the player's own areas until a building fits there, or
 * the tries run out.
 */
const GROUND = [...grids.buildpoint.keys()].filter(tile => grids.buildpoint[tile])
const TRIES = 60

export function placeFor(player: Player, building: { buildId: number; buildNo: number }, dice: Random) {
  const land = ownedAreas(player)
  // At least one tile must remain, as the dice pick from this list in each round.
  const tiles = GROUND.filter(tile => land.includes(grids.areapoint[tile]))
  // One call in five has a single try, whose place is returned without asking whether it fits. The
  // others have 60, and the last of those goes unchecked too, which ends the loop.
  for (let tries = dice.next() < 0.2 ? 1 : TRIES; ; tries--) {
    const [posX, posY] = tileOf(dice.pick(tiles))
    const place = { posX, posY, direction: dice.int(0, 1) }
    if (tries === 1 || fits(player, { ...building, ...place })) return place
  }
}
