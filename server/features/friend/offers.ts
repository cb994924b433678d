/** The cards that a player offers to friends. An offered card stays at home and goes on working there. */
import { LENDING_PLACES } from '../../../rules/friend.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { type Card, findCard } from '../card/cards.ts'
import { circleOf } from './circleOf.ts'
import { findVillager, ownVillager } from './villagers.ts'

const OFFER = { notOwned: 1, place: 2, twice: 3 }
const NOT_OFFERED = 1

export const offers: Handlers = {
  FreindCardList(player) {
    const { friends, loans } = circleOf(player, player.role.id)
    // The place matters only in the lender's own list, so it is left out here, and the lender's id
    // is added to tell whose card it is. Each friend must have a villager record.
    const offersOf = (roleId: number) =>
      findVillager(player, roleId)!.offers.map(({ pos, ...card }) => ({ ...card, roleId }))
    return {
      friendCardData: ownVillager(player).offers,
      targetCardData: friends.flatMap(({ roleId }) => offersOf(roleId)),
      recordList: loans,
    }
  },

  FreindTakeCard(player, { onlyId, pos }) {
    const card = findCard(player, onlyId)
    const offered = ownVillager(player).offers
    // A card with a `borrowId` is itself on loan to the player, and can't be offered on to others.
    if (!card || card.borrowId) throw new Refusal(OFFER.notOwned)
    if (offered.some(offer => offer.onlyId === onlyId)) throw new Refusal(OFFER.twice)
    // Places run from 0 to `LENDING_PLACES - 1`, and each holds one card.
    if (pos < 0 || pos >= LENDING_PLACES || offered.some(offer => offer.pos === pos)) throw new Refusal(OFFER.place)
    offered.push(offerOf(card, pos))
    return { onlyId, pos }
  },

  FreindTakeOffCard(player, { onlyId }) {
    // The villager is held rather than its list, because the filtered list has to be assigned back
    // to it.
    const villager = ownVillager(player)
    if (!villager.offers.some(offer => offer.onlyId === onlyId)) throw new Refusal(NOT_OFFERED)
    villager.offers = villager.offers.filter(offer => offer.onlyId !== onlyId)
    return { onlyId }
  },
}

/** An offer follows its card's level and stars, and ends when the card is used up. */
export function refreshOffers(player: Player) {
  const villager = ownVillager(player)
  // A card that is still there gives a list of one, with fresh values and its old place. A missing
  // one gives an empty list, which `flatMap` drops, leaving its place free.
  villager.offers = villager.offers.flatMap(({ onlyId, pos }) => {
    const card = findCard(player, onlyId)
    return card ? [offerOf(card, pos)] : []
  })
}

/**
 * Copies the card's values as they are now. They don't follow the card by themselves, so
 * `refreshOffers` has to build each offer anew.
 */
const offerOf = ({ onlyId, cardId, cardLv, cardStar }: Card, pos: number) => ({ onlyId, cardId, cardLv, cardStar, pos })
