/** The tie between two roles: begun, deepened and ended on both sides at once. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { Player, Surroundings } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { circleOf, FRIEND_RULES, type Friendship } from './circle.ts'
import { publicRecord } from './villagers.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** Told of the one who has ended it. */
    friendshipEnded: { roleId: number }
  }
}

/** The owner's side of it. */
export function findFriendship(surroundings: Surroundings, ownerId: number, friendId: number) {
  // Gives the stored entry itself, which `addIntimacy` and `giveCoins` change in place, or
  // undefined if the two are not friends.
  return circleOf(surroundings, ownerId).friends.find(each => each.roleId === friendId)
}

/**
 * Looks only at the player's own list. That is enough because `beginFriendship` and
 * `endFriendship` change both lists together.
 */
export function friendshipOrRefuse(player: Player, friendId: number): Friendship {
  const friendship = findFriendship(player, player.role.id, friendId)
  if (!friendship) throw new Refusal('noFriend')
  return friendship
}

/** A friend as the owner's list shows them. */
export function friendRecord(surroundings: Surroundings, ownerId: number, friendId: number) {
  // The caller must pass a current friend: for another id there is no entry, and taking it apart
  // throws.
  const { intimacy, coins } = findFriendship(surroundings, ownerId, friendId)!
  // The two values run in opposite directions: `coins` wait for the owner, while `givenTo` tells
  // whether the owner has given to this friend today.
  const hasGiven = circleOf(surroundings, ownerId).daily.givenTo.includes(friendId)
  return {
    ...publicRecord(surroundings, friendId),
    intimacy,
    intimacyCoin: { value: coins },
    intimacyState: { value: Number(hasGiven) },
  }
}

/**
 * The records are built from what is stored at the moment of the call, so changes have to be made
 * before it.
 */
export function tellOfFriends(surroundings: Surroundings, ownerId: number, friendIds: readonly number[]) {
  if (friendIds.length === 0) return
  const friendData = friendIds.map(friendId => friendRecord(surroundings, ownerId, friendId))
  surroundings.tell(ownerId, SCProtos.UpdateFriendData, { friendData })
}

/**
 * Each side needs its own message, since waiting coins and today's gift differ between them even
 * though the intimacy is the same.
 */
export function tellBoth(player: Player, friendId: number) {
  tellOfFriends(player, player.role.id, [friendId])
  tellOfFriends(player, friendId, [player.role.id])
}

/**
 * Adds without looking for an existing entry or a full list, so the caller has to check both
 * first.
 */
export function beginFriendship(player: Player, otherId: number) {
  dropApplications(player, otherId)
  for (const [ownerId, roleId] of bothWays(player, otherId)) {
    circleOf(player, ownerId).friends.push({ roleId, intimacy: 0, coins: 0 })
  }
}

/** Intimacy and waiting coins go with it. Only the other one is told. */
export function endFriendship(player: Player, otherId: number) {
  for (const [ownerId, friendId] of bothWays(player, otherId)) {
    const circle = circleOf(player, ownerId)
    // This puts a new array in place of the old one, so a `friends` list read before the call
    // still holds the former friend.
    circle.friends = circle.friends.filter(each => each.roleId !== friendId)
  }
  player.tell(otherId, SCProtos.RemoveNotifyFriend, { roleId: player.role.id })
  player.emit('friendshipEnded', { roleId: otherId })
}

/** Negative points take some away. */
export function addIntimacy(player: Player, friendId: number, points: number) {
  for (const [ownerId, otherId] of bothWays(player, friendId)) {
    const friendship = findFriendship(player, ownerId, otherId)!
    // Keeps the result between 0 and `mostIntimacy`: 5 points less 8 leave 0, not -3. Equal points
    // on both sides keep the two values equal.
    friendship.intimacy = Math.min(Math.max(0, friendship.intimacy + points), FRIEND_RULES.mostIntimacy)
  }
}

export function dropApplications(player: Player, otherId: number) {
  for (const [ownerId, applicantId] of bothWays(player, otherId)) {
    const circle = circleOf(player, ownerId)
    circle.applicants = circle.applicants.filter(id => id !== applicantId)
  }
}

/**
 * For role 7 and other 9 this gives [7, 9] and [9, 7]: first the owner of the list, then the one
 * to look for in it.
 */
const bothWays = ({ role }: Player, otherId: number) => [
  [role.id, otherId],
  [otherId, role.id],
]
