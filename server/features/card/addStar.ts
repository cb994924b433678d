/** A card gains a star for coins and for other cards, which are used up. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { CardState, noteInCollection, starMaterials, starRow } from '../../../rules/card.ts'
import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { refreshCapacities } from '../building/refreshCapacities.ts'
import { albumOf } from './album.ts'
import { type Card, handOf, ownCardsOf } from './cards.ts'
import { ownPeopleOf } from './ownPeopleOf.ts'
import { trainableCard } from './trainableCard.ts'

/**
 * Raises one card by a star at the price of coins and other own cards. All checks on the materials
 * come before the coins are taken, and the cards go only after the payment has succeeded.
 * Afterwards the collection, the village's capacities and the player's photos are brought into
 * line with the smaller hand.
 */
const CODE = { topStar: 4, materials: 5, busy: 6, coins: 7 }

export function addStar(player: Player, { onlyId, id }: Proto.Card.C2G_CardUpgradeStar) {
  const card = trainableCard(player, onlyId, 'upstar')
  const { next_star, gold } = starRow(tables, card.cardId, card.cardStar)
  // A `next_star` of 0 marks the last star.
  if (next_star === 0) throw new Refusal(CODE.topStar)
  const materials = checkedMaterials(player, card, id)
  player.take([{ itemNo: GOLD_ITEM_ID, itemNum: gold }], { orRefuse: CODE.coins })

  useUp(player, materials)
  card.cardStar = next_star
  // This must follow the new star, since the collection is given the card as it now stands.
  noteInCollection(albumOf(player).collection, card)
  // Skills of own cards add storehouse room, and both the raised star and the lost cards can
  // change that.
  refreshCapacities(player)
  return { onlyId, cardStar: next_star }
}

/**
 * Finds the named cards among the own ones, leaving out the card to be raised. Borrowed, unknown
 * or repeated ids shorten the result: ids 7 and 7 find one card for two names, so the lengths
 * differ and the request is refused.
 */
function checkedMaterials(player: Player, card: Card, onlyIds: number[]): Card[] {
  const named = new Set(onlyIds)
  const materials = ownCardsOf(player).filter(each => each !== card && named.has(each.onlyId))
  const slots = starMaterials(tables, card)
  // Slots of 2 and 1 need three cards in total, with exactly 2 fitting the first slot and 1 the
  // second.
  const isExact =
    materials.length === onlyIds.length &&
    materials.length === slots.reduce((sum, { num }) => sum + num, 0) &&
    slots.every(({ num, fits }) => materials.filter(fits).length === num)
  if (!isExact) throw new Refusal(CODE.materials)
  if (materials.some(({ state }) => state !== CardState.Free)) throw new Refusal(CODE.busy)
  return materials
}

function useUp(player: Player, materials: Card[]) {
  // Listeners are told while the cards are still in the hand.
  for (const card of materials) player.emit('cardLeaves', { onlyId: card.onlyId, card })
  const hand = handOf(player)
  hand.own = hand.own.filter(card => !materials.includes(card))
  player.push(SCProtos.CardDel, { onlyId: materials.map(card => card.onlyId) })
  // Has to come after the hand has shrunk, because it looks at who is left on own cards.
  takeDownPhotos(player)
}

/** The picker of photos lists own cards only, so the player could never remove one whose last copy has gone. */
function takeDownPhotos(player: Player) {
  const { record } = player.role
  const people = ownPeopleOf(player)
  // 0 is an empty place.
  if (record.photos.every(id => id === 0 || people.has(id))) return
  const kept = record.photos.filter(id => people.has(id))
  // The remaining photos move up and zeros fill the end: 5, 8, 9 without person 8 becomes 5, 9, 0.
  record.photos = record.photos.map((_, place) => kept[place] ?? 0)
}
