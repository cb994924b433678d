/** An item that brings a card turns into that card as it is given. */
import { tables } from '../../../tables/tables.ts'
import type { ItemTaker } from '../../game/Feature.ts'
import { Refusal } from '../../Refusal.ts'
import { MOST_CARDS } from './cards.ts'
import { giveCards } from './giveCards.ts'

const CARD_ITEM = 8

export const cardItems: ItemTaker = {
  wants: item => item.type === CARD_ITEM,
  receive(player, { itemNo, itemNum }) {
    if (itemNum > MOST_CARDS) throw new Refusal()
    giveCards(player, Array(itemNum).fill(tables.Item[itemNo].effect[0].param1))
  },
}
