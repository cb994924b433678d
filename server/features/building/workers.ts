/** The village's workers: `humanLimit` of them live there, and `curHuman` are busy. */
import type { Player } from '../../game/Player.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** More are free than before: a job has ended, or new ones have moved in. */
    workersFreed: Record<string, never>
  }
}

export const freeWorkers = ({ role: { record } }: Player) => Math.max(0, record.humanLimit - record.curHuman)

/** The caller has asked `freeWorkers`. */
export function occupyWorkers({ role: { record } }: Player, count: number) {
  record.curHuman += count
}

export function releaseWorkers({ role: { record }, emit }: Player, count: number) {
  if (count === 0) return
  record.curHuman = Math.max(0, record.curHuman - count)
  emit('workersFreed', {})
}
