/** The gifts that come with a talent. */
import { nextCardGift } from '../../../rules/cardGift.ts'
import { tables } from '../../../tables/tables.ts'
import { Refusal } from '../../Refusal.ts'
import { sell, timesBought } from './offers.ts'

/**
 * Registers the seller of the rows that `CardGift` also lists. Its check passes only the gift that
 * `nextCardGift` picks within the same type, judging by past purchases.
 */
const GIFTS = Object.values(tables.CardGift)

sell({
  sells: row => row.id in tables.CardGift,
  check(player, { id }) {
    const next = nextCardGift(GIFTS, tables.CardGift[id].type, each => timesBought(player, each))
    if (next?.id !== id) throw new Refusal('notOffered')
  },
})
