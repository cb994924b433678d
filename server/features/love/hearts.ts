/** Who loves whom. It lies beside the roles, so that a look at it opens none. */
import type { News } from '../../game/isHeard.ts'
import type { Player, Surroundings } from '../../game/Player.ts'

declare module '../../store/Stored.ts' {
  interface Stored {
    /** By role id. */
    heart: Heart
  }
}

export interface Answer extends News {
  /** Of the other one. */
  roleId: number
  isYes: boolean
}

export interface Heart {
  sex: number
  /** The lover's role, or 0. */
  loverId: number
  /** When they became a couple. */
  since: number
  /** Before, the player proposes to nobody. */
  restsUntil: number
  /** The player's own, which waits for its answer. */
  proposal?: { to: number; endsAt: number }
  /** Who has proposed to the player. A proposal that has lapsed stays here until its sender returns. */
  suitors: number[]
  /** The answer to a proposal, until the player has heard it. */
  news?: Answer
}

/** For a role that is known to exist. */
export const heartOf = ({ records }: Surroundings, roleId: number): Heart =>
  records.ensure('heart', roleId, () => ({ sex: 0, loverId: 0, since: 0, restsUntil: 0, suitors: [] }))

/** 0 for whoever is single. */
export const loverIdOf = ({ records }: Surroundings, roleId: number) => records.get('heart', roleId)?.loverId ?? 0

/** With whom the player shares the room in the main house (see `renewRoom`). */
export function loverOf(player: Player): Player | undefined {
  const loverId = loverIdOf(player, player.role.id)
  return loverId ? player.player(loverId) : undefined
}

/** The proposal from one role to another, if it still waits for an answer. */
export function findProposal(surroundings: Surroundings, fromId: number, toId: number) {
  const proposal = surroundings.records.get('heart', fromId)?.proposal
  return proposal?.to === toId && proposal.endsAt > surroundings.now ? proposal : undefined
}
