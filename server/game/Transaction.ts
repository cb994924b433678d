/** One change of the game: the players that it opens are stored together or not at all. */
import { encodeFrame } from '../../proto/encodeFrame.ts'
import type { Features } from './Features.ts'
import { OpenRole } from './OpenRole.ts'
import type { Player, Surroundings } from './Player.ts'

export class Transaction {
  private readonly opened = new Map<number, OpenRole>()
  private readonly told = new Map<number, Uint8Array[]>()
  readonly surroundings: Surroundings

  constructor(
    surroundings: Omit<Surroundings, 'player' | 'tell'>,
    readonly features: Features,
  ) {
    this.surroundings = {
      ...surroundings,
      player: roleId => this.player(roleId),
      tell: (roleId, id, message) => this.tell(roleId, encodeFrame(id, message)),
    }
  }

  player(roleId: number): Player | undefined {
    return this.open(roleId)?.player
  }

  /** The one way to a role, online or not. Asked twice, it gives the same one. */
  open(roleId: number): OpenRole | undefined {
    if (this.opened.has(roleId)) return this.opened.get(roleId)
    const role = this.surroundings.records.get('role', roleId)
    if (!role) return
    const openRole = new OpenRole(role, this.surroundings, this.features)
    // Noted first: catching up may open a friend, whose catching up opens this role again.
    this.opened.set(roleId, openRole)
    this.features.catchUp(openRole.player)
    return openRole
  }

  /** What each role has to be told, by its id. */
  pushes() {
    const byRole = (framesOf: (openRole: OpenRole) => Uint8Array[]) =>
      new Map([...this.opened].map(([roleId, openRole]) => [roleId, framesOf(openRole)]))
    const beforeReply = byRole(role => role.frames())
    for (const [roleId, frames] of this.told) beforeReply.set(roleId, [...(beforeReply.get(roleId) ?? []), ...frames])
    return { beforeReply, afterReply: byRole(role => role.pushedAfterReply) }
  }

  private tell(roleId: number, frame: Uint8Array) {
    this.told.set(roleId, [...(this.told.get(roleId) ?? []), frame])
  }
}
