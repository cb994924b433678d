/** Trains: each waits for its order, leaves when that is loaded, and comes back with prizes. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { TrainState } from '../../../rules/train.ts'
import type { Feature } from '../../game/Feature.ts'
import { refreshOrder } from './orders.ts'
import { railwayOf, trainRecord } from './railway.ts'
import { collectPrize, loadSlot, speedUpTrain } from './trips.ts'
import { buyTrain, grantFreeTrains } from './unlocking.ts'

/**
 * Ties the trains to the game's events and requests. Catching up brings in trains whose time is
 * over and grants those earned for free, and a new day resets the shared counts. Requests go to
 * the functions that change a single train, which all work on the record from `railwayOf`.
 */
export const train: Feature = {
  catchUp(player, until) {
    for (const each of railwayOf(player).trains) {
      // A train due exactly at `until` has arrived.
      if (each.state !== TrainState.Transporting || each.finishTime > until) continue
      each.state = TrainState.Transported
      player.push(SCProtos.TrainUpdateState, { id: each.id, state: each.state, finishTime: each.finishTime })
    }
    grantFreeTrains(player)
  },

  newDay(player) {
    const railway = railwayOf(player)
    // Compared before the resets below, so that the client hears only of counts that really
    // change.
    if (railway.freeTimes === 0) player.push(SCProtos.TrainFreeTimes, { freeTimes: 1 })
    if (railway.doubleTimes > 0) player.push(SCProtos.TrainDoubleTimes, { doubleTimes: 0 })
    railway.freeTimes = 1
    railway.doubleTimes = 0
  },

  on: { buildingFinished: grantFreeTrains },

  handlers: {
    TrainGetData(player) {
      const { freeTimes, doubleTimes, trains } = railwayOf(player)
      return { freeTimes, doubleTimes, trainList: trains.map(each => trainRecord(player, each)) }
    },
    TrainUnlock: buyTrain,
    TrainPutIn: loadSlot,
    TrainRefresh: refreshOrder,
    TrainAccelerate: speedUpTrain,
    TrainGetPrize: collectPrize,
  },
}
