/** The album: every card ever held, and a reward for each level that a set has reached. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { highestStars, reachesSetLevel } from '../../../rules/card.ts'
import { tables } from '../../../tables/tables.ts'
import { itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { Refusal } from '../../Refusal.ts'
import { ownCardsOf } from './cards.ts'

/**
 * Keeps for each role the collection and the ids of set rewards already taken. A claim is checked
 * against the cards now in the hand, not against the collection, and each reward id can be claimed
 * once.
 */
export const albumOf = rolePart('album', () => ({
  collection: [] as Proto.Card.CardCollection[],
  claimed: [] as number[],
}))

export function claimSetLevel(player: Player, { id }: Proto.Card.C2G_CardDrawCollection) {
  const row = tables.CardPartnerUpgrade[id]
  const { claimed } = albumOf(player)
  if (!row) throw new Refusal('noSuchReward')
  if (claimed.includes(id)) throw new Refusal('claimed')
  // Only own cards count, so neither a borrowed card nor one used up as material helps to reach a
  // level.
  const ownStars = highestStars(ownCardsOf(player))
  if (!reachesSetLevel(tables.CardPartner[row.partner], row.level, ownStars)) throw new Refusal('notReached')
  // The noted id is what refuses a second claim.
  claimed.push(id)
  player.give(itemsOf(row.reward))
  return { id }
}
