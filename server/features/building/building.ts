/** Buildings: the start village, the work on them, their places and their store. */
import type { Feature } from '../../game/Feature.ts'
import { Refusal } from '../../Refusal.ts'
import { createBuilding, finishWork, speedUpWork, upgradeBuilding } from './construction.ts'
import { buildingStore, moveBuilding } from './layout.ts'
import { findBuilding, refreshCapacities, villageOf } from './village.ts'

export const building: Feature = {
  catchUp(player) {
    // The main house always has workers: a role without any has not been given its village yet.
    if (player.role.record.humanLimit === 0) refreshCapacities(player)
  },

  playerInfo(player) {
    const { buildings, work, times } = villageOf(player)
    return {
      buildData: buildings,
      buildQueueData: work,
      buildTimes: Object.entries(times).map(([buildNo, count]) => ({ buildNo: Number(buildNo), times: count })),
    }
  },

  handlers: {
    BuildCreate: createBuilding,
    BuildLvlUp: upgradeBuilding,
    BuildFinish: finishWork,
    BuildAccelerate: speedUpWork,
    BuildChangeLayout: moveBuilding,
    ...buildingStore,
    BuildDestroy(player, { buildId }) {
      throw new Refusal(findBuilding(player, buildId) ? 'lasting' : 'noBuilding')
    },
  },
}
