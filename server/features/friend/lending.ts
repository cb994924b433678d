/** Cards offered to friends, and borrowed from them. */
import { LENDING_PLACES, MOST_BORROWED_CARDS } from '../../../rules/friend.ts'
import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { addBorrowedCard, borrowedCardsOf } from '../card/borrowedCards.ts'
import { type Card, findCard } from '../card/cards.ts'
import { circleOf, FRIEND_RULES } from './circle.ts'
import { addIntimacy, friendshipOrRefuse, tellBoth } from './friendships.ts'
import { findVillager, ownVillager } from './villagers.ts'

/** The cards that a player offers to friends. An offered card stays at home and goes on working there. */
export const offers: Handlers = {
  FreindCardList(player) {
    const { friends, loans } = circleOf(player, player.role.id)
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
    if (!card || card.borrowId) throw new Refusal('notOwned')
    if (offered.some(offer => offer.onlyId === onlyId)) throw new Refusal('twice')
    if (pos < 0 || pos >= LENDING_PLACES || offered.some(offer => offer.pos === pos)) throw new Refusal('noPlace')
    offered.push(offerOf(card, pos))
    return { onlyId, pos }
  },

  FreindTakeOffCard(player, { onlyId }) {
    const villager = ownVillager(player)
    if (!villager.offers.some(offer => offer.onlyId === onlyId)) throw new Refusal('notLent')
    villager.offers = villager.offers.filter(offer => offer.onlyId !== onlyId)
    return { onlyId }
  },
}

/** An offer follows its card's level and stars, and ends when the card is used up. */
export function refreshOffers(player: Player) {
  const villager = ownVillager(player)
  villager.offers = villager.offers.flatMap(({ onlyId, pos }) => {
    const card = findCard(player, onlyId)
    return card ? [offerOf(card, pos)] : []
  })
}

const offerOf = ({ onlyId, cardId, cardLv, cardStar }: Card, pos: number) => ({ onlyId, cardId, cardLv, cardStar, pos })

/** Borrowing a friend's card: the borrower gets a copy for a day, the lender coins, and both intimacy. */
export const borrowing: Handlers = {
  FreindBorrowCard(player, { roleId: lenderId, cardId: onlyId }) {
    friendshipOrRefuse(player, lenderId)
    const lender = player.player(lenderId)!
    const card = ownVillager(lender).offers.some(offer => offer.onlyId === onlyId) && findCard(lender, onlyId)
    if (!card) throw new Refusal('notLent')
    const held = borrowedCardsOf(player)
    if (held.some(each => each.cardId === card.cardId)) throw new Refusal('sameKind')
    // A loan lasts a day and can't be ended early, so this is the day's limit too.
    if (held.length >= MOST_BORROWED_CARDS) throw new Refusal('limit')

    addBorrowedCard(player, card, { lenderId, endsAt: player.now + FRIEND_RULES.loanSeconds })
    rewardLender(lender, player.role.record.nickName, onlyId)
    addIntimacy(player, lenderId, FRIEND_RULES.intimacyOfLoan)
    tellBoth(player, lenderId)
    return {}
  },
}

function rewardLender(lender: Player, nickName: string, onlyId: number) {
  const { coinsOfLoan, intimacyOfLoan, mostLoanRecords } = FRIEND_RULES
  const circle = circleOf(lender, lender.role.id)
  // Accounts cost nothing, so a day pays only as many loans as the records hold.
  const loansToday = circle.loans.filter(({ time }) => time >= lender.today.start).length
  const addCoin = loansToday < mostLoanRecords ? coinsOfLoan : 0
  lender.give([{ itemNo: GOLD_ITEM_ID, itemNum: addCoin }])
  const record = { time: lender.now, nickName, cardId: onlyId, addIntimacy: intimacyOfLoan, addCoin }
  circle.loans = [...circle.loans, record].slice(-mostLoanRecords)
}
