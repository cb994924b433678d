/** Borrowing a friend's card: the borrower gets a copy for a day, the lender coins, and both intimacy. */
import { MOST_BORROWED_CARDS } from '../../../rules/friend.ts'
import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { addBorrowedCard, borrowedCardsOf } from '../card/borrowedCards.ts'
import { findCard } from '../card/cards.ts'
import { circleOf } from './circleOf.ts'
import { FRIEND_RULES } from './FRIEND_RULES.ts'
import { addIntimacy, friendshipOrRefuse, tellBoth } from './friendships.ts'
import { ownVillager } from './villagers.ts'

const CODE = { notOffered: 1, limit: 2, sameKind: 3, noFriend: 4 }

export const borrowing: Handlers = {
  FreindBorrowCard(player, { roleId: lenderId, cardId: onlyId }) {
    friendshipOrRefuse(player, lenderId, CODE.noFriend)
    const lender = player.player(lenderId)!
    const card = ownVillager(lender).offers.some(offer => offer.onlyId === onlyId) && findCard(lender, onlyId)
    if (!card) throw new Refusal(CODE.notOffered)
    const held = borrowedCardsOf(player)
    if (held.some(each => each.cardId === card.cardId)) throw new Refusal(CODE.sameKind)
    // A loan lasts a day and can't be ended early, so this is the day's limit too.
    if (held.length >= MOST_BORROWED_CARDS) throw new Refusal(CODE.limit)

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
