/** A card learns from books, each of which also costs coins. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { starRow } from '../../../rules/card.ts'
import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { raiseCard } from './raiseCard.ts'
import { trainableCard } from './trainableCard.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    booksUsed: { count: number }
  }
}

/**
 * These continue the codes 1 to 3 that `trainableCard` throws, so each number a client gets back
 * from this request stands for one reason.
 */
const CODE = { atLimit: 4, noBooks: 5, books: 6, coins: 7 }
const BOOKS = tables.Global[37].param2

export function readBooks(player: Player, { onlyId, itemList }: Proto.Card.C2G_CardUpgrade) {
  const card = trainableCard(player, onlyId, 'upgrade')
  if (card.cardLv >= starRow(tables, card.cardId, card.cardStar).level_limit) throw new Refusal(CODE.atLimit)
  // Totals any per-book figure over the request. Two books priced 50 and three priced 100 give 2 *
  // 50 + 3 * 100 = 400 with `priceOf`, and 5 with `() => 1`.
  const sum = (ofOne: (itemNo: number) => number) =>
    itemList.reduce((total, { itemNo, itemNum }) => total + itemNum * ofOne(itemNo), 0)
  const count = sum(() => 1)
  // An empty list passes `every`, and so does an entry of zero; the count below refuses both when
  // nothing is left to read. Negative numbers must fail here, since they would lower the price and
  // the experience.
  const areBooks = itemList.every(({ itemNo, itemNum }) => BOOKS.includes(itemNo) && itemNum >= 0)
  if (!areBooks || count === 0) throw new Refusal(CODE.noBooks)

  player.take(itemList, { orRefuse: CODE.books })
  player.take([{ itemNo: GOLD_ITEM_ID, itemNum: sum(priceOf) }], { orRefuse: CODE.coins })
  raiseCard(player, card, sum(expOf))
  player.emit('booksUsed', { count })
  return { onlyId, cardLv: card.cardLv, cardExp: card.cardExp }
}

const expOf = (book: number) => tables.Item[book].effect[0].param1
const priceOf = (book: number) => tables.Item[book].effect[0].param2
