/** Finds a player by number, and suggests some of those who came online last. */
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { WORLD } from '../../store/Stored.ts'
import { circleOf, FRIEND_RULES } from './circle.ts'
import { findVillager, publicRecord } from './villagers.ts'

declare module '../../store/Stored.ts' {
  interface Stored {
    /** One record, under `WORLD`: the latest first. */
    arrivals: { roleIds: number[] }
  }
}

/** More than one player can have as friends and blocked ones together. */
const ARRIVALS_KEPT = 200

export const finding: Handlers = {
  FindFriend(player, { roleId }) {
    if (!findVillager(player, roleId)) throw new Refusal('nobody')
    return { friendData: publicRecord(player, roleId) }
  },

  RandFriend: player => ({ randList: drawStrangers(player).map(roleId => publicRecord(player, roleId)) }),
}

export function noteArrival({ records, role }: Player) {
  const others = records.get('arrivals', WORLD)?.roleIds.filter(id => id !== role.id) ?? []
  records.set('arrivals', WORLD, { roleIds: [role.id, ...others].slice(0, ARRIVALS_KEPT) })
}

function drawStrangers(player: Player) {
  const { records, role, dice } = player
  const { friends, blocked } = circleOf(player, role.id)
  const known = new Set([role.id, ...blocked, ...friends.map(each => each.roleId)])
  const pool = records.get('arrivals', WORLD)?.roleIds.filter(id => !known.has(id)) ?? []
  const drawn: number[] = []
  while (pool.length > 0 && drawn.length < FRIEND_RULES.suggestions) {
    const [roleId] = pool.splice(dice.between(0, pool.length - 1), 1)
    if (!circleOf(player, roleId).blocked.includes(role.id)) drawn.push(roleId)
  }
  return drawn
}
