/** Cards in buildings: one card to a building, and of each character only one copy at work. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CardState, IN_BUILDING } from '../../../rules/card.ts'
import { TRUCK_YARD } from '../../../rules/truck.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { findBuilding, isUnderWork, rowOf } from '../building/village.ts'
import { hasJobs } from '../production/lines.ts'
import { cardInBuilding, cardsOf, findCard } from './cards.ts'

/**
 * Puts cards to work in buildings and takes them off again. The link lives on the card alone, as
 * `buildId` and `state`, and the building's side is found by searching the hand. Both fields
 * therefore change together in each direction.
 */
declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** To a building of this kind. */
    cardAssigned: { kind: number }
  }
}

export function assignCard(player: Player, { onlyId, buildId }: Proto.Card.C2G_CardUse) {
  const card = findCard(player, onlyId)
  const building = findBuilding(player, buildId)
  if (!card) throw new Refusal('noCard')
  if (!building) throw new Refusal('noBuilding')
  const kind = rowOf(building).building
  // The yard's cards ride on the orders.
  if (tables.BuildingDesc[kind].attr === 0 || kind === TRUCK_YARD) throw new Refusal('noWork')
  if (isUnderWork(player, buildId)) throw new Refusal('underWork')
  // A borrowed card whose loan has ended no longer holds the place.
  if (cardInBuilding(player, buildId)) throw new Refusal('taken')
  // The search covers own and borrowed copies and includes the card itself, so a card already at
  // work must be taken off before it can go elsewhere.
  if (cardsOf(player).some(copy => copy.cardId === card.cardId && copy.state !== CardState.Free))
    throw new Refusal('busy')

  Object.assign(card, { buildId, state: IN_BUILDING })
  player.emit('cardAssigned', { kind })
  return { onlyId, buildId }
}

/**
 * The request must name both the card and its building. An empty building yields no card, which
 * never equals the id sent, so that is refused as well.
 */
export function takeOffCard(player: Player, { onlyId, buildId }: Proto.Card.C2G_CardTakeoff) {
  const card = cardInBuilding(player, buildId)
  if (card?.onlyId !== onlyId) throw new Refusal('notHere')
  // A card can't leave while the building still has jobs.
  if (hasJobs(player, buildId)) throw new Refusal('producing')
  Object.assign(card, { buildId: 0, state: CardState.Free })
  return { onlyId, buildId }
}
