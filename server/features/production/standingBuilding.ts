/** The building that a request names, unless it is not on the map or builders are in it. */
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { findBuilding, isUnderWork } from '../building/village.ts'

export function standingBuilding(player: Player, buildId: number, codes: { noBuilding: number; underWork: number }) {
  const building = findBuilding(player, buildId)
  if (!building) throw new Refusal(codes.noBuilding)
  if (isUnderWork(player, buildId)) throw new Refusal(codes.underWork)
  return building
}
