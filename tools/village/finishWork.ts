/** Confirms a building or a piece of land whose time is up. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { AreaStatus } from '../../rules/area.ts'
import type { Habit } from './Habit.ts'

/**
 * Settles at most one thing per call, land before buildings, and returns the seconds spent, or 0
 * if nothing was due. An end time equal to now already counts as up.
 */
const SECONDS = 6

export const finishWork: Habit = async (sight, { now }) => {
  const area = sight.areas.find(({ status, unlockEnd }) => status === AreaStatus.unlocking && unlockEnd <= now)
  const work = sight.state.buildQueueData.find(({ endTime }) => endTime <= now)
  if (area) await sight.ask(CSProtos.UnlockAreaFinish, { areaId: area.areaId })
  else if (work) await sight.ask(CSProtos.BuildFinish, { buildId: work.buildId })
  return area || work ? SECONDS : 0
}
