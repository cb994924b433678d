/** Confirms a construction, an upgrade or a repair whose time is up: the building moves on to its next row. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { EXP_ITEM_ID } from '../../../rules/items.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { findWork } from './findWork.ts'
import { refreshCapacities } from './refreshCapacities.ts'
import { rowOf, villageOf } from './village.ts'
import { releaseWorkers } from './workers.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** Kind and level are the new ones: a repaired ruin is of another kind than before. */
    buildingFinished: { buildId: number; kind: number; level: number }
  }
}

const TOO_EARLY = 3

export function finishWork(player: Player, { buildId }: Proto.Building.C2G_BuildCreateOrLevelUpFinish) {
  const { buildData, work } = findWork(player, buildId)
  if (player.now < work.endTime) throw new Refusal(TOO_EARLY)

  const village = villageOf(player)
  const step = rowOf(buildData)
  village.work = village.work.filter(each => each !== work)
  buildData.buildNo = step.next_level
  releaseWorkers(player, step.human)
  refreshCapacities(player)
  player.give([{ itemNo: EXP_ITEM_ID, itemNum: step.exp }])

  const { building: kind, level } = rowOf(buildData)
  player.emit('buildingFinished', { buildId, kind, level })
  return { buildData }
}
