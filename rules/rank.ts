/** The seasons of the ranking, by the server's calendar: when they run, and what counts in them. */
import type { Day } from './days.ts'

/** What earns points: the `type` of the three tables, and of a season. */
export enum RankPointType {
  Goods = 1,
  Build = 2,
  Pedlar = 3,
  Truck = 4,
  Train = 5,
}

export interface Season {
  /** Each has the next number. */
  number: number
  start: number
  /** Its last second, in which points still count. */
  end: number
  /** The last second in which rewards can still be claimed. */
  closing: number
}

const HOUR = 3600
const DAY = 24 * HOUR
const WEEK = 7 * DAY
/** The weekday of day number 0. A week begins with Sunday, 0. */
const THURSDAY = 4

/** The one that runs or, between two, the last one. `plan` has three numbers for each of a week: weekday, hour, seconds. */
export function latestSeason(plan: readonly number[], day: Day, time: number): Season | undefined {
  const daysOfWeeks = day.number + THURSDAY
  const week = Math.floor(daysOfWeeks / 7)
  const sunday = day.start - (daysOfWeeks % 7) * DAY
  return [...seasonsOf(plan, week - 1, sunday - WEEK), ...seasonsOf(plan, week, sunday)].findLast(
    season => season.start <= time,
  )
}

function seasonsOf(plan: readonly number[], week: number, sunday: number): Season[] {
  const count = plan.length / 3
  // None runs on into the next week.
  const before = (time: number) => Math.min(time, sunday + WEEK - 1)
  return Array.from({ length: count }, (_, i) => {
    const [weekday, hour, seconds] = plan.slice(3 * i)
    const start = sunday + weekday * DAY + hour * HOUR
    return { number: week * count + i, start, end: before(start + seconds), closing: before(start + seconds + HOUR) }
  })
}
