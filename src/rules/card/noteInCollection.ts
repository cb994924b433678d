/** The album remembers every card that was ever the player's own, with its highest star. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { CardRank } from './CardTables.ts'

export function noteInCollection(collection: Proto.Card.CardCollection[], card: Omit<CardRank, 'cardLv'>) {
  const entry = collection.find(({ cardId }) => cardId === card.cardId)
  if (entry) entry.maxStar = Math.max(entry.maxStar, card.cardStar)
  else collection.push({ cardId: card.cardId, maxStar: card.cardStar })
}
