/** One thing that a player looks after. It does at most one step, and tells the seconds that took; 0 for none. */
import type { Income } from '../../tables/sim/Income.ts'
import type { Sight } from './Sight.ts'

export type Habit = (sight: Sight, moment: Moment) => Promise<number>

export interface Moment {
  now: number
  /** Seconds until the player looks again. */
  untilNext: number
  income: Income
}
