/** Friends, their gifts, likes and lent cards. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { Feature } from '../../game/Feature.ts'
import type { Player, Surroundings } from '../../game/Player.ts'
import { befriending } from './befriending.ts'
import { circleOf } from './circle.ts'
import { finding, noteArrival } from './finding.ts'
import { tellOfFriends } from './friendships.ts'
import { gifts } from './gifts.ts'
import { borrowing, offers, refreshOffers } from './lending.ts'
import { likes } from './likes.ts'
import { findVillager, isOnline, ownVillager, publicRecord } from './villagers.ts'

/** The heartbeat comes every five seconds, and is not worth a write each time. */
const SEEN_STEP_SECONDS = 60

export const friend: Feature = {
  handlers: { ...befriending, ...finding, ...gifts, ...likes, ...offers, ...borrowing },

  newDay(player) {
    // On the first day this makes the record by which others find the role.
    ownVillager(player)
    const circle = circleOf(player, player.role.id)
    const { givenTo, liked } = circle.daily
    circle.daily = { givenTo: [], collections: 0, liked: [] }
    const renewed = circle.friends.map(each => each.roleId).filter(roleId => givenTo.includes(roleId))
    tellOfFriends(player, player.role.id, renewed)
    if (liked.length > 0) player.push(SCProtos.FreindLikeList, { likeList: [] })
  },

  afterRequest(player) {
    notePresence(player)
    refreshOffers(player)
  },

  left: noteLeaving,
}

/** Keeps a role's public record true, and tells the friends when it changes. */
function notePresence(player: Player) {
  const { role, now } = player
  const { nickName, icon, level } = role.record
  const villager = ownVillager(player)
  const arrives = !isOnline(villager, now)
  const hasChanged = villager.nickName !== nickName || villager.icon !== icon || villager.level !== level
  if (!arrives && !hasChanged && now - villager.seenAt < SEEN_STEP_SECONDS) return
  Object.assign(villager, { nickName, icon, level, seenAt: now, hasLeft: false })
  if (arrives) noteArrival(player)
  if (arrives || hasChanged) tellFriends(player, role.id)
}

function noteLeaving(surroundings: Surroundings, roleId: number) {
  const villager = findVillager(surroundings, roleId)
  if (!villager) return
  // A socket can outlast its player by hours.
  if (isOnline(villager, surroundings.now)) villager.seenAt = surroundings.now
  villager.hasLeft = true
  tellFriends(surroundings, roleId)
}

function tellFriends(surroundings: Surroundings, roleId: number) {
  const record = publicRecord(surroundings, roleId)
  for (const { roleId: friendId, intimacy } of circleOf(surroundings, roleId).friends) {
    surroundings.tell(friendId, SCProtos.UpdateFriendData, { friendData: [{ ...record, intimacy }] })
  }
}
