/** Shortens a trip for items or an advertisement, or ends it for diamonds. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { AccelerateType } from '../../../rules/speedUp.ts'
import { TrainState } from '../../../rules/train.ts'
import type { Turn } from '../../game/Handlers.ts'
import { paySpeedUp } from '../../game/paySpeedUp.ts'
import { Refusal } from '../../Refusal.ts'
import { railwayOf } from './railwayOf.ts'

/**
 * Moves a travelling train's finish time forward by the seconds that `paySpeedUp` returns, and
 * marks the train as arrived if that time has been reached.
 */
const CODE = { notTravelling: 1, items: 2, diamonds: 3, wrongItem: 4 }

export function speedUpTrain(turn: Turn, request: Proto.Train.C2G_TrainAccelerate) {
  const { id } = request
  const train = railwayOf(turn).trains[id - 1]
  // An unknown id gives no train and meets the same refusal.
  if (train?.state !== TrainState.Transporting) throw new Refusal(CODE.notTravelling)
  const secondsLeft = train.finishTime - turn.now
  // For a finish at 1000 and a present time of 900, gaining 60 leaves 40 seconds; gaining 100
  // brings the train in at once.
  train.finishTime -= paySpeedUp(turn, request, { secondsLeft, subtype: AccelerateType.Train, codes: CODE })

  const { finishTime } = train
  if (finishTime <= turn.now) {
    train.state = TrainState.Transported
    turn.pushAfterReply(SCProtos.TrainUpdateState, { id, state: train.state, finishTime })
  }
  return { id, finishTime }
}
