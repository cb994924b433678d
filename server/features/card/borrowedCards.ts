/** Copies of friends' cards, held until their `time`. They work like own cards, but count for nothing. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { CardRank } from '../../../rules/card.ts'
import type { Player } from '../../game/Player.ts'
import { type Card, handOf, newCard } from './cards.ts'

/**
 * Manages the borrowed half of the hand: a loan adds a new card record with its lender and end,
 * and `endLoans` removes it once that moment has come. The client is told of both.
 */
export const borrowedCardsOf = (player: Player): readonly Card[] => handOf(player).borrowed

export function addBorrowedCard(player: Player, lent: CardRank, loan: { lenderId: number; endsAt: number }): Card {
  const card = { ...newCard(player, lent), borrowId: loan.lenderId, time: loan.endsAt }
  handOf(player).borrowed.push(card)
  player.push(SCProtos.CardAdd, { card })
  return card
}

/**
 * A loan ends at its very `time`: one of 500 goes when `until` is 500, just as `cardInBuilding`
 * stops counting it then.
 */
export function endLoans(player: Player, until: number) {
  const hand = handOf(player)
  for (const card of hand.borrowed.filter(({ time }) => time <= until)) {
    // Listeners hear of the card before it leaves the hand.
    player.emit('cardLeaves', { onlyId: card.onlyId, card })
    hand.borrowed = hand.borrowed.filter(other => other !== card)
    player.push(SCProtos.CardExpire, { onlyId: card.onlyId })
  }
}
