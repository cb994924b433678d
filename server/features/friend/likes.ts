/** A player may like each other village once a day, the robot's too. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ROBOT_ROLE_ID } from '../../../rules/friend.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Surroundings } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { circleOf, FRIEND_RULES } from './circle.ts'
import { findVillager } from './villagers.ts'

declare module '../../store/Stored.ts' {
  interface Stored {
    /** By the id of a role or of the robot, from the first like on. */
    likes: { count: number }
  }
}

/**
 * A role that nobody has liked yet has no record, and counts as 0.
 */
export const likesOf = ({ records }: Surroundings, roleId: number) => records.get('likes', roleId)?.count ?? 0

export const likes: Handlers = {
  GameLikeValue: player => ({ likeValue: likesOf(player, player.role.id) }),

  FreindLikeList: player => ({ likeList: circleOf(player, player.role.id).daily.liked }),

  FreindAddLike(player, { roleId }) {
    // The stored list of today's likes, so the `push` below is what records the like. `newDay`
    // replaces it with an empty one, after which the same village can be liked again.
    const { liked } = circleOf(player, player.role.id).daily
    if (roleId === player.role.id) throw new Refusal('self')
    // The robot is let through without a villager record. Any other id must have one.
    if (roleId !== ROBOT_ROLE_ID && !findVillager(player, roleId)) throw new Refusal('noVillage')
    if (liked.includes(roleId)) throw new Refusal('twice')
    if (liked.length >= FRIEND_RULES.likesADay) throw new Refusal('limit')
    liked.push(roleId)
    // The total is kept apart from the daily list, so a new day does not lower it. A first like
    // makes 0 + 1 = 1.
    const likeValue = likesOf(player, roleId) + 1
    player.records.set('likes', roleId, { count: likeValue })
    player.tell(roleId, SCProtos.GameLikeValue, { likeValue })
    return { roleId, likeValue }
  },
}
