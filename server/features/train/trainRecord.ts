/** A train as the client gets it: with the level that all share. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { Player } from '../../game/Player.ts'
import { railwayOf, type Train } from './railwayOf.ts'

export function trainRecord(player: Player, train: Train): Proto.Train.TrainData {
  const { lv, exp } = railwayOf(player)
  return { ...train, lv, exp }
}
