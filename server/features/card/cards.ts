/** The cards that a role holds. Records are changed in place. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { CardRank } from '../../../rules/card.ts'
import { CARD_LIMIT_SETTING, CardState } from '../../../rules/card.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'

export type Card = Proto.Card.Card

export const [MOST_CARDS] = tables.Global[CARD_LIMIT_SETTING].param2

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** Just before a card is used up for a star, or its loan ends. */
    cardLeaves: { onlyId: number; card: Card }
  }
}

/** Own and borrowed cards share one run of ids, and no id comes twice. */
export const handOf = rolePart('cards', () => ({ own: [] as Card[], borrowed: [] as Card[], lastId: 0 }))

/** A free card with the role's next id, not yet in its hand. */
export function newCard(player: Player, { cardId, cardLv, cardStar }: CardRank): Card {
  const onlyId = ++handOf(player).lastId
  return { onlyId, cardId, cardLv, cardExp: 0, cardStar, buildId: 0, state: CardState.Free, borrowId: 0, time: 0 }
}

export const ownCardsOf = (player: Player): readonly Card[] => handOf(player).own

/** Own ones, then borrowed ones. */
export function cardsOf(player: Player): readonly Card[] {
  const { own, borrowed } = handOf(player)
  return [...own, ...borrowed]
}

export function findCard(player: Player, onlyId: number): Card | undefined {
  return find(player, card => card.onlyId === onlyId)
}

/** Whoever catches up with the past gives the moment as `at`: a loan that had ended by then doesn't count. */
export function cardInBuilding(player: Player, buildId: number, at = player.now): Card | undefined {
  if (buildId === 0) return
  return find(player, card => card.buildId === buildId && (card.time === 0 || at < card.time))
}

function find(player: Player, matches: (card: Card) => boolean) {
  const { own, borrowed } = handOf(player)
  return own.find(matches) ?? borrowed.find(matches)
}
