/** The tables' steady player on a real server: three visits of ten minutes a day, and nothing but requests. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { days } from '../../tables/sim/days.ts'
import type { Income } from '../../tables/sim/Income.ts'
import type { TestPlayer } from '../client/Door.ts'
import { claimTasks, runErrands } from './errands.ts'
import { finishWork, spendCoins } from './growth.ts'
import { sellForTasks, sellGoods, tendProduction } from './production.ts'
import { Sight } from './Sight.ts'
import { dealWithPedlars, serveTrains, serveTrucks } from './trade.ts'

/** From one visit to the next. */
const PAUSES = [5, 7, 12].map(hours => hours * 3600)
const VISIT = 600
/** Half of the very first one goes into the tutorial. */
const TUTORIAL = 300
/** The last seconds of a visit fill the queues for the time until the next one. */
const LAST_ROUND = 90
const MEANWHILE = 60
const WAIT = 10
/** Each request brings the news, so a busy player needs it only for the time online. */
const HEARTBEAT = 60

export class SteadyPlayer {
  readonly sight: Sight
  private readonly habits: Habit[]
  private turn = 0
  private visits = 0

  /** `clock` is the server's; playing moves it on. */
  constructor(
    player: TestPlayer,
    private readonly clock: { time: number },
    private readonly income: Income = 'trade',
  ) {
    this.sight = new Sight(player, income === 'trade')
    this.habits =
      income === 'trade'
        ? [
            finishWork,
            claimTasks,
            spendCoins,
            serveTrucks,
            serveTrains,
            tendProduction(),
            sellForTasks,
            dealWithPedlars,
          ]
        : [finishWork, spendCoins, tendProduction(), sellGoods]
  }

  get days() {
    return this.visits / PAUSES.length
  }

  /** Stops at the action that brings the level, or after so many days. */
  async playUntil(level: number, mostDays: number) {
    await this.sight.ask(CSProtos.BuildGetProductQueue, {})
    const goesOn = () => this.sight.record('level') < level
    while (goesOn() && this.days < mostDays) {
      const pause = PAUSES[this.visits++ % PAUSES.length]
      const start = this.clock.time
      if (this.visits === 1 && this.income === 'trade') this.clock.time += TUTORIAL
      let beat = start
      while (goesOn() && this.clock.time < start + VISIT) {
        const untilNext = start + VISIT - this.clock.time <= LAST_ROUND ? pause : MEANWHILE
        if (this.clock.time >= beat) {
          await this.sight.ask(CSProtos.SystemTime, {})
          beat = this.clock.time + HEARTBEAT
        }
        const seconds = await this.act({ now: this.clock.time, untilNext, income: this.income })
        if (seconds === 0) beat = this.clock.time
        this.clock.time += seconds || WAIT
      }
      if (goesOn() && this.income === 'trade') await runErrands(this.sight)
      this.clock.time = start + pause
    }
  }

  private async act(moment: Moment) {
    for (const _ of this.habits) {
      const seconds = await this.habits[this.turn++ % this.habits.length](this.sight, moment)
      if (seconds) return seconds
    }
    return 0
  }
}

/** One thing that a player looks after. It does at most one step, and tells the seconds that took; 0 for none. */
export type Habit = (sight: Sight, moment: Moment) => Promise<number>

interface Moment {
  now: number
  /** Seconds until the player looks again. */
  untilNext: number
  income: Income
}

/** How many days the tables promise a steady player for a level. */
export function daysToReach(level: number) {
  for (const { day, village } of days()) if (village.level >= level) return day + 1
  throw new Error(`Level ${level} is never reached`)
}
