/** The card that books or a star are meant for. Both requests refuse with the same first codes. */
import { isBorrowed } from '../../../rules/card.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { type Card, findCard } from './cards.ts'

const CODE = { noCard: 1, borrowed: 2, guest: 3 }

export function trainableCard(player: Player, onlyId: number, training: 'upgrade' | 'upstar'): Card {
  const card = findCard(player, onlyId)
  if (!card) throw new Refusal(CODE.noCard)
  if (isBorrowed(card)) throw new Refusal(CODE.borrowed)
  if (!tables.Card[card.cardId][training]) throw new Refusal(CODE.guest)
  return card
}
