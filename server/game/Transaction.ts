/** One change of the game: the players that it opens are stored together or not at all. */
import type { Records } from '../store/Records.ts'
import { Player } from './Player.ts'

export class Transaction {
  private readonly players = new Map<number, Player>()

  constructor(
    readonly records: Records,
    /** The clock is read once, so that all rules of a transaction agree on the time. */
    readonly now: number,
  ) {}

  /** The one way to a role, online or not. Asked twice, it gives the same player. */
  player(roleId: number): Player | undefined {
    if (!this.players.has(roleId)) {
      const role = this.records.get('role', roleId)
      if (role) this.players.set(roleId, new Player(role))
    }
    return this.players.get(roleId)
  }

  /** What each role has to be told, by its id. */
  pushes(): Map<number, Uint8Array[]> {
    return new Map([...this.players].map(([roleId, player]) => [roleId, player.frames()]))
  }
}
