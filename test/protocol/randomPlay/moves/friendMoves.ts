/** Moves between the players. */

import { cardShare, friendNotice, HOME_SHARE } from '../../../../rules/chat.ts'
import { ROBOT_ROLE_ID } from '../../../../rules/friend.ts'
import { cardsOf } from '../../../../server/features/card/cards.ts'
import { circleOf, FRIEND_RULES } from '../../../../server/features/friend/circle.ts'
import { findVillager, ownVillager } from '../../../../server/features/friend/villagers.ts'
import { heartOf } from '../../../../server/features/love/hearts.ts'
import { visitsOf } from '../../../../server/features/visit/visit.ts'
import type { Player } from '../../../../server/game/Player.ts'
import type { Choice, Moves } from '../Move.ts'

/**
 * Builds the bodies of requests that concern other players. Most pick a role id from `others`,
 * with small helpers steering the choice towards friends, applicants, suitors or blocked roles, as
 * read from the player's own circle and heart.
 */
const circle = (player: Player) => circleOf(player, player.role.id)
const heart = (player: Player) => heartOf(player, player.role.id)
const anybody = ({ one, others }: Choice) => ({ roleId: one(others) })
/**
 * Steers towards roles that are on the given list. When the preference applies and nobody fits,
 * `one` throws and chooseMove returns no move; when it is dropped, any other role may come out.
 */
const among = ({ one, others }: Choice, ids: number[]) => ({ roleId: one(others, id => ids.includes(id)) })
const aFriend = (choice: Choice) =>
  among(
    choice,
    circle(choice.player).friends.map(each => each.roleId),
  )

/**
 * The whole list is built before one text is picked, so a card is drawn even for a plain greeting,
 * and a player without cards has nothing to say.
 */
const somethingToSay = ({ player, one, dice }: Choice) =>
  dice.pick(['早上好', '<Type=2>', HOME_SHARE, cardShare(one(cardsOf(player)))])

export const friendMoves: Moves = {
  InviteFriend: anybody,
  AgreeFriend: choice => among(choice, circle(choice.player).applicants),
  RefuseFriend: anybody,
  RemoveFriend: aFriend,
  AddBlack: anybody,
  RemoveBlack: choice => among(choice, circle(choice.player).blocked),
  FindFriend: anybody,
  GameRoleSimple: anybody,
  GiveCoinFriend: aFriend,
  // Leaves out friends whose coins are 0, as there is nothing to collect from them.
  GetCoinFriend: choice =>
    among(
      choice,
      circle(choice.player).friends.flatMap(each => (each.coins > 0 ? [each.roleId] : [])),
    ),
  GiveCoinAllFriend: () => ({}),
  // The present comes from the list in the rules, but the number isn't compared with the stock.
  GiveItemFriend: choice => ({
    ...aFriend(choice),
    itemList: [{ itemNo: choice.one(FRIEND_RULES.presents), itemNum: choice.dice.int(1, 3) }],
  }),
  FreindAddLike: anybody,
  FreindTakeCard: ({ player, one, dice }) => ({ onlyId: one(cardsOf(player)).onlyId, pos: dice.int(0, 2) }),
  FreindTakeOffCard: ({ player, one }) => ({ onlyId: one(ownVillager(player).offers).onlyId }),
  // The friend is chosen first, since the card must come from that role's offers. If there are
  // none, no move results.
  FreindBorrowCard(choice) {
    const { roleId } = aFriend(choice)
    return { roleId, cardId: choice.one(findVillager(choice.player, roleId)!.offers).onlyId }
  },
  // Half of the messages are a friend notice, the other half one of the texts above.
  SendChannelChat: choice => ({ text: choice.dice.pick([friendNotice(12), somethingToSay(choice)]) }),
  SendFriendChat: choice => ({ targetId: aFriend(choice).roleId, text: somethingToSay(choice) }),
  CutChannel: ({ dice }) => ({ channelId: dice.int(1, 6) }),
  // Neighbours by number may marry.
  LoveSetSex: ({ player }) => ({ sex: 1 + (player.role.id % 2) }),
  LoveInvite: choice => ({ ...aFriend(choice), type: 1 }),
  // Answers go to a role that has proposed, just like the refusal below.
  LoveAgreeInvite: choice => among(choice, heart(choice.player).suitors),
  LoveRefuseInvite: choice => among(choice, heart(choice.player).suitors),
  LoveDivorce: ({ dice }) => ({ type: dice.int(1, 2) }),
  GameRoleData: anybody,
  // There are always gifts at the neighbour's.
  GameVisitData: ({ dice, others }) => ({ roleId: dice.pick([ROBOT_ROLE_ID, ...others]) }),
  // Prefers a visit of today with gifts left. Should `one` settle on a visit without any, the
  // second choice fails and there is no move.
  GameVisitDraw({ player, one }) {
    const { roleId, gifts } = one(visitsOf(player).today, visited => visited.gifts.length > 0)
    return { roleId, awardId: one(gifts) }
  },
}
