/**
 * The game's time: the clock's, except that it never runs back. Whatever is stored hangs on it, so when a clock was wrong
 * and is put right, jobs, days and offers go on from where they stood.
 */
import { randomUUID } from 'node:crypto'
import type { Clock } from '../Clock.ts'
import type { Records } from '../store/Records.ts'
import { WORLD, type World } from '../store/Stored.ts'

/** So seldom the time is noted on disk. */
const STEP = 60

export class GameTime {
  constructor(private readonly clock: Clock) {}

  now(records: Records): number {
    const world = records.get('world', WORLD)!
    const noted = world.time ?? { lead: 0, until: world.openTime }
    const clock = this.clock.now()
    const { from, passed } = this.clock.count?.() ?? { from: randomUUID(), passed: 0 }
    const expected = noted.from === from ? noted.start! : afterPause(noted, clock) * 1000 - passed
    // A leap ahead counts as time, as far as the clock had not been put back before.
    const start = Math.max(expected, clock * 1000 - passed)
    const now = Math.floor((start + passed) / 1000)
    const lead = now - clock
    // Where the game's seconds begin between the clock's, the lead changes by one all the time.
    const wasSet = start !== noted.start || Math.abs(lead - noted.lead) > 1
    if (wasSet || now >= noted.until) world.time = { lead, until: now + STEP, from, start }
    return now
  }
}

/** Nobody has counted how long it was. The clock tells, unless it has been put back meanwhile. */
function afterPause({ lead, until }: NonNullable<World['time']>, clock: number) {
  return clock + lead < until - STEP ? until : clock + lead
}
