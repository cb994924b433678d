/** Rounds of as many days each, which follow one another for everybody since the server was opened, and never run out. */
import { dayAt, startOfDay } from '../../rules/days.ts'
import { WORLD } from '../store/Stored.ts'
import type { Surroundings } from './Player.ts'

/** The one that runs today. Slow enough to be asked only when the last one has ended. */
export function roundAt({ records, timeZone, today }: Surroundings, days: number) {
  const firstDay = dayAt(records.get('world', WORLD)!.openTime, timeZone).number
  const number = Math.floor((today.number - firstDay) / days)
  const startOf = (round: number) => startOfDay(firstDay + round * days, timeZone)
  return { number, startTime: startOf(number), endTime: startOf(number + 1) }
}
