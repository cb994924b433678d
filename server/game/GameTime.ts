/**
 * The game's time: the clock's, except that it never runs back. Whatever is stored hangs on it, so when a clock was wrong
 * and is put right, jobs, days and offers go on from where they stood.
 */
import type { Clock } from '../Clock.ts'
import type { Records } from '../store/Records.ts'
import { WORLD } from '../store/Stored.ts'

/** So seldom the time is noted on disk. */
const STEP = 60

export class GameTime {
  private latest?: number
  /** As stored, unless a refusal has undone the note. */
  private lead = 0

  constructor(private readonly clock: Clock) {}

  now(records: Records): number {
    const world = records.get('world', WORLD)!
    const { lead, until } = world.time ?? { lead: 0, until: world.openTime }
    this.lead = Math.max(this.lead, lead)
    const clock = this.clock.now()
    const missing = (this.latest ?? until) - clock
    // After a start, `until` may lie ahead of all that has been.
    const ranBack = missing > this.lead + (this.latest === undefined ? STEP : 0)
    // Nobody was silent for that long: the clock has been put forth again, and those days have been.
    const caughtUp = missing < this.lead / 10
    if (ranBack || caughtUp) this.lead = Math.max(0, missing)
    this.latest = clock + this.lead
    if (this.lead !== lead || this.latest >= until) world.time = { lead: this.lead, until: this.latest + STEP }
    return this.latest
  }
}
