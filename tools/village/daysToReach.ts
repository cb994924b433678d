/** How many days the tables promise a steady player for a level. */
import { days } from '../../tables/sim/days.ts'

export function daysToReach(level: number) {
  for (const { day, village } of days()) if (village.level >= level) return day + 1
  throw new Error(`Level ${level} is never reached`)
}
