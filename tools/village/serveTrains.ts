/** Takes a further train when the main house allows it, a prize, or loads a wagon. */

import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { RUINED_TRAIN_STATION } from '../../rules/building.ts'
import { setting } from '../../tables/data/settings.ts'
import type { Habit } from './Habit.ts'
import { loadableSlot } from './loadableSlot.ts'

/**
 * Does at most one thing for the trains in a call and returns the seconds it took, or 0 if there
 * was nothing to do. A ruined station ends the call at once. A further train comes before the
 * trains already there, which are tried in list order.
 */
const STATE = { waiting: 1, back: 3 }
const SECONDS = 4
const HOUSE_LEVELS_OF_FURTHER_TRAINS = setting(28)

export const serveTrains: Habit = async sight => {
  const { trains } = sight
  if (sight.sites.some(({ row }) => row.building === RUINED_TRAIN_STATION)) return 0
  // With two trains, entry 1 holds the level for the third. Past the end of the list the
  // comparison with undefined is false, so nothing is unlocked.
  if (HOUSE_LEVELS_OF_FURTHER_TRAINS[trains.length - 1] <= sight.standing.houseLevel) {
    await sight.ask(CSProtos.TrainUnlock, { id: trains.length + 1 })
    return SECONDS
  }
  for (const { id, state, orderList } of trains) {
    const index = loadableSlot(sight, orderList)
    if (state === STATE.back) await sight.ask(CSProtos.TrainGetPrize, { id })
    else if (state === STATE.waiting && index > 0) await sight.ask(CSProtos.TrainPutIn, { id, index })
    else continue
    return SECONDS
  }
  return 0
}
