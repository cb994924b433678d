/** What a card brings at a place of work; without a card, nothing. */
import { cardAttributes, type Effect, highestStars, skillEffects, type Workplace } from '../../../rules/card.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { type Card, ownCardsOf } from './cards.ts'

export interface CardBonus {
  /** The card's value of the attribute that counts there: v adds v / 2000. */
  attribute: number
  /** To be read with `effectSum`. */
  effects: Effect[]
}

export function cardBonus(player: Player, card: Card | undefined, place: Workplace): CardBonus {
  if (!card) return { attribute: 0, effects: [] }
  const values = cardAttributes(tables, card, highestStars(ownCardsOf(player)))
  return {
    attribute: values[tables.BuildingDesc[place.kind].attr - 1] ?? 0,
    effects: skillEffects(tables, card, place),
  }
}
