/** Declares a feature's own part of every role; what it returns reaches that part, to be changed in place. */
import type { Player } from './Player.ts'

const names = new Set<string>()

/** `name` is its key on disk. `start` runs when a role, however old, is first asked for the part. */
export function rolePart<Part extends object>(name: string, start: (player: Player) => Part) {
  if (names.has(name)) throw new Error(`Two parts of the role are named "${name}"`)
  names.add(name)
  return (player: Player): Part => {
    player.role.parts ??= {}
    player.role.parts[name] ??= start(player)
    return player.role.parts[name] as Part
  }
}
