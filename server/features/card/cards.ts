/** The cards that a role holds, and what they are worth to others. Records are changed in place. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { CardRank } from '../../../rules/card.ts'
import {
  CardState,
  cardAttributes,
  type Effect,
  highestStars,
  skillEffects,
  storehouseShares,
  type Workplace,
} from '../../../rules/card.ts'
import { setting } from '../../../tables/setting.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** Just before a card is used up for a star, or its loan ends. */
    cardLeaves: { onlyId: number; card: Card }
  }
}

export type Card = Proto.Card.Card

export const MOST_CARDS = setting('mostCards')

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

/** The people on a player's own cards: rows of `People`. */
export function ownPeopleOf(player: Player): Set<number> {
  return new Set(ownCardsOf(player).map(card => tables.Card[card.cardId].people))
}

export interface CardBonus {
  /** The card's value of the attribute that counts there: v adds v / 2000. */
  attribute: number
  /** To be read with `effectSum`. */
  effects: Effect[]
}

/** What a card brings at a place of work; without a card, nothing. */
export function cardBonus(player: Player, card: Card | undefined, place: Workplace): CardBonus {
  if (!card) return { attribute: 0, effects: [] }
  const values = cardAttributes(tables, card, highestStars(ownCardsOf(player)))
  return {
    attribute: values[tables.BuildingDesc[place.kind].attr - 1] ?? 0,
    effects: skillEffects(tables, card, place),
  }
}

/** The part of the storehouse's room that the skills of own cards bring. */
export function roomFromCards(player: Player): number {
  return storehouseShares(tables, ownCardsOf(player)).reduce((sum, share) => sum + share.capcity, 0)
}
