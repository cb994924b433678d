/** Applying, agreeing, refusing, parting and the black list. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { loverIdOf } from '../love/hearts.ts'
import { areApart, type Circle, circleOf, FRIEND_RULES } from './circle.ts'
import { beginFriendship, dropApplications, endFriendship, findFriendship, friendRecord } from './friendships.ts'
import { findVillager, publicRecord } from './villagers.ts'

export const befriending: Handlers = {
  FriendData(player) {
    // Friends, applicants and blocked players are kept as ids in the circle, and the records shown
    // to the client are built anew for each request.
    const { friends, applicants, blocked, daily } = circleOf(player, player.role.id)
    return {
      friendList: friends.map(({ roleId }) => friendRecord(player, player.role.id, roleId)),
      applyList: applicants.map(roleId => publicRecord(player, roleId)),
      blackList: blocked.map(roleId => publicRecord(player, roleId)),
      intimacyGiveCount: daily.givenTo.length,
      intimacyGetCount: daily.collections,
    }
  },

  InviteFriend(player, { roleId }) {
    const ownId = player.role.id
    // The application is stored with the player who is asked, in `other.applicants`. When he
    // answers, the same list is his `own.applicants`, which is where `AgreeFriend` and
    // `RefuseFriend` look.
    const { own, other } = bothCircles(player, roleId)
    if (findFriendship(player, ownId, roleId)) throw new Refusal('friends')
    if (areApart(player, ownId, roleId)) throw new Refusal('blocked')
    if (isFull(own)) throw new Refusal('ownListFull')
    // "Apply to all" repeats applications: they stand, and ring no bell again.
    if (other.applicants.includes(ownId)) return {}
    // Comes after the test for a repeated application, so someone already on a full list still
    // gets a quiet success.
    if (other.applicants.length >= FRIEND_RULES.mostApplicants) throw new Refusal('invitationsFull')
    other.applicants.push(ownId)
    player.tell(roleId, SCProtos.ApplyNotifyFriend, { friendData: publicRecord(player, ownId) })
    return {}
  },

  AgreeFriend(player, { roleId }) {
    const ownId = player.role.id
    const { own, other } = bothCircles(player, roleId)
    // Each had asked the other, and he has said yes first.
    if (findFriendship(player, ownId, roleId)) return { roleId }
    if (!own.applicants.includes(roleId)) throw new Refusal('wrongPlayer')
    // Checked again although `InviteFriend` looked at the applicant's list, because either list
    // may have filled up while the application waited. The codes tell the client whose list is
    // full.
    if (isFull(own)) throw new Refusal('ownListFull')
    if (isFull(other)) throw new Refusal('otherListFull')
    beginFriendship(player, roleId)
    // The first id is the one who will read the record, the second the friend it describes; the
    // call for the player himself swaps them.
    player.tell(roleId, SCProtos.AddNotifyFriend, { friendData: friendRecord(player, roleId, ownId) })
    // The client has only the application's record, which is old and knows nothing of coins.
    player.tell(ownId, SCProtos.AddNotifyFriend, { friendData: friendRecord(player, ownId, roleId) })
    return { roleId }
  },

  // Refusing an id that never applied changes nothing and still succeeds, and the applicant isn't
  // told.
  RefuseFriend(player, { roleId }) {
    const own = circleOf(player, player.role.id)
    own.applicants = own.applicants.filter(id => id !== roleId)
    return {}
  },

  RemoveFriend(player, { roleId }) {
    // Called for its refusals alone: the player himself or an unknown id stops here.
    bothCircles(player, roleId)
    // Lovers can't part by this request, so the check has to precede `endFriendship`.
    if (loverIdOf(player, player.role.id) === roleId) throw new Refusal('lovers')
    // The other one may have been quicker.
    if (findFriendship(player, player.role.id, roleId)) endFriendship(player, roleId)
    return {}
  },

  AddBlack(player, { roleId }) {
    const { own } = bothCircles(player, roleId)
    // Blocking someone twice keeps a single entry, so a repeat doesn't use up room on the list.
    if (!own.blocked.includes(roleId)) own.blocked.push(roleId)
    if (own.blocked.length > FRIEND_RULES.mostBlocked) throw new Refusal('blacklistFull')
    dropApplications(player, roleId)
    if (findFriendship(player, player.role.id, roleId)) {
      endFriendship(player, roleId)
      // The reply carries only the new entry of the black list, so the player's own client learns
      // of the lost friend through this message.
      player.tell(player.role.id, SCProtos.RemoveNotifyFriend, { roleId })
    }
    return { friendData: publicRecord(player, roleId) }
  },

  // Lifts the block and nothing more: a friendship that `AddBlack` ended has to be applied for
  // again.
  RemoveBlack(player, { roleId }) {
    const own = circleOf(player, player.role.id)
    own.blocked = own.blocked.filter(id => id !== roleId)
    return {}
  },
}

/**
 * Every request that may touch the other player's circle goes through here first, so `circleOf`
 * isn't asked for a villager who can't be found.
 */
function bothCircles(player: Player, otherId: number) {
  if (otherId === player.role.id || !findVillager(player, otherId)) throw new Refusal('wrongPlayer')
  return { own: circleOf(player, player.role.id), other: circleOf(player, otherId) }
}

const isFull = ({ friends }: Circle) => friends.length >= FRIEND_RULES.mostFriends
