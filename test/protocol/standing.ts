/** Arranges finished buildings in a test's village, by their rows of the `Building` table; they take no room. */
import { villageOf } from '../../server/features/building/village.ts'
import type { Player } from '../../server/game/Player.ts'

export const standing =
  (...rows: number[]) =>
  (player: Player) => {
    const village = villageOf(player)
    for (const buildNo of rows) {
      village.buildings.push({ ...village.buildings[0], buildId: ++village.lastBuildId, buildNo })
    }
  }
