/** The building that a request names and the work on it; finishing and speeding up refuse their absence alike. */
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { findBuilding, workAt } from './village.ts'

const CODE = { noBuilding: 1, noWork: 2 }

export function findWork(player: Player, buildId: number) {
  const buildData = findBuilding(player, buildId)
  if (!buildData) throw new Refusal(CODE.noBuilding)
  const work = workAt(player, buildId)
  if (!work) throw new Refusal(CODE.noWork)
  return { buildData, work }
}
