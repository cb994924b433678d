/** Pays for the step from a building's row to its next, and sets the workers to it. The caller has asked the rules. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { BuildQueueType, newcomerCut, priceOf, workSeconds } from '../../../rules/building.ts'
import { tables } from '../../../tables/tables.ts'
import { itemsOf } from '../../game/itemsOf.ts'
import type { Player } from '../../game/Player.ts'
import { type Building, mainHouseOf, rowOf, villageOf } from './village.ts'
import { occupyWorkers } from './workers.ts'

export function beginWork(player: Player, building: Building): Proto.Building.BuildQueueData {
  const village = villageOf(player)
  const row = rowOf(building)
  const times = village.times[row.next_level] ?? 0
  player.take(itemsOf(priceOf(tables, row, { times: () => times })))
  occupyWorkers(player, row.human)

  // Counted now, so that a second building begun at once already pays the next price.
  village.times[row.next_level] = times + 1
  player.push(SCProtos.BuildUpdateTimes, { buildTimes: { buildNo: row.next_level, times: times + 1 } })

  const work = {
    buildId: building.buildId,
    queueType: row.level === 0 ? BuildQueueType.Building : BuildQueueType.Upgrading,
    startTime: player.now,
    endTime: player.now + workSeconds(row, newcomerCut(tables, mainHouseOf(player).buildNo)),
    accelerateTime: 0,
  }
  village.work.push(work)
  return work
}
