/** The ways in which cards become a player's own. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { noteInCollection } from '../../../rules/card.ts'
import { tables } from '../../../tables/tables.ts'
import type { ItemTaker } from '../../game/Feature.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { refreshCapacities } from '../building/village.ts'
import { albumOf } from './album.ts'
import { type Card, handOf, MOST_CARDS, newCard } from './cards.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    cardGained: { cardId: number }
  }
}

const CARD_ITEM = 8

/** The one way for all of them. It doesn't ask the limit of cards, so gifts always arrive. `push` is for those that must follow their reply. */
export function giveCards(player: Player, cardIds: readonly number[], push = player.push): Card[] {
  const cards = cardIds.map(cardId => {
    const { init_level, init_star } = tables.Card[cardId]
    return newCard(player, { cardId, cardLv: init_level, cardStar: init_star })
  })
  for (const card of cards) {
    handOf(player).own.push(card)
    noteInCollection(albumOf(player).collection, card)
    push(SCProtos.CardAdd, { card })
    player.emit('cardGained', { cardId: card.cardId })
  }
  if (cards.length > 0) refreshCapacities(player)
  return cards
}

/** An item that brings a card turns into that card as it is given. */
export const cardItems: ItemTaker = {
  wants: item => item.type === CARD_ITEM,
  receive(player, { itemNo, itemNum }) {
    if (itemNum > MOST_CARDS) throw new Refusal()
    giveCards(player, Array(itemNum).fill(tables.Item[itemNo].effect[0].param1))
  },
}
