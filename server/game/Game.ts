/** Begins the transactions of the game, each with its time, its day and the features. */
import { type Day, dayAt } from '../../rules/days.ts'
import type { Purchases } from '../../rules/Purchases.ts'
import type { GiftCodes } from '../features/giftCodes.ts'
import type { Records } from '../store/Records.ts'
import type { Dice } from './Dice.ts'
import type { Features } from './Features.ts'
import { Transaction } from './Transaction.ts'

interface Setup {
  time: { now(records: Records): number }
  timeZone: string
  purchases: Purchases
  giftCodes: GiftCodes
  dice: Dice
  features: Features
}

export class Game {
  private today: Day

  constructor(private readonly setup: Setup) {
    this.today = dayAt(0, setup.timeZone)
  }

  /** The time is read once, so that all rules of a transaction agree on the time. */
  begin(records: Records): Transaction {
    const { time, timeZone, purchases, giftCodes, dice, features } = this.setup
    const now = time.now(records)
    if (now < this.today.start || now >= this.today.end) this.today = dayAt(now, timeZone)
    return new Transaction({ records, now, timeZone, purchases, giftCodes, today: this.today, dice }, features)
  }
}
