/** What everybody may know of a role: a small record, so that a list of fifty players opens none of them. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { Player, Surroundings } from '../../game/Player.ts'

declare module '../../store/Stored.ts' {
  interface Stored {
    /** By role id. */
    villager: Villager
  }
}

export interface Villager {
  nickName: string
  icon: number
  level: number
  seenAt: number
  /** Since `seenAt`, or it has never come. */
  hasLeft: boolean
  /** The cards that friends may borrow. */
  offers: Proto.Friend.FriendCardData[]
}

/** A server that dies notes no leaving, and a sleeping phone keeps its socket: so silence counts as leaving too. */
const SILENCE_SECONDS = 150

/** Nothing for an id that no role has. */
export const findVillager = ({ records }: Surroundings, roleId: number) => records.get('villager', roleId)

export const ownVillager = ({ records, role, now }: Player): Villager =>
  records.ensure('villager', role.id, () => {
    const { nickName, icon, level } = role.record
    return { nickName, icon, level, seenAt: now, hasLeft: true, offers: [] }
  })

export const isOnline = ({ hasLeft, seenAt }: Villager, now: number) => !hasLeft && now - seenAt < SILENCE_SECONDS

/** As the messages show a player who is known to exist. */
export function publicRecord(surroundings: Surroundings, roleId: number) {
  const villager = findVillager(surroundings, roleId)!
  const { nickName, icon, level, seenAt } = villager
  return { roleId, nickName, icon, level, lastOnline: isOnline(villager, surroundings.now) ? 0 : seenAt }
}
