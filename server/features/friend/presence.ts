/** Keeps a role's public record true, and tells the friends when it changes. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { Player, Surroundings } from '../../game/Player.ts'
import { circleOf } from './circleOf.ts'
import { noteArrival } from './finding.ts'
import { findVillager, isOnline, ownVillager, publicRecord } from './villagers.ts'

/** The heartbeat comes every five seconds, and is not worth a write each time. */
const SEEN_STEP_SECONDS = 60

export function notePresence(player: Player) {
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

export function noteLeaving(surroundings: Surroundings, roleId: number) {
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
