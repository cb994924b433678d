/** The first 05:00 after a moment, in a time zone: then the daily tasks begin anew. */
import { dayAt } from '../dayAt.ts'

/** Counted back from the day's end, because clocks are put forward and back in the hours before five. */
const BEFORE_MIDNIGHT = 19 * 3600

export function nextTaskRefresh(time: number, timeZone: string | undefined): number {
  const { end } = dayAt(time, timeZone)
  return (time < end - BEFORE_MIDNIGHT ? end : dayAt(end, timeZone).end) - BEFORE_MIDNIGHT
}
