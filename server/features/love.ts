/** Couples. So far everybody is single. */
import type { Feature } from '../game/Feature.ts'
import type { Player } from '../game/Player.ts'

/** With whom the player shares the room in the main house (see `renewRoom`). */
export const loverOf = (_player: Player): Player | undefined => undefined

export const love: Feature = {
  handlers: {
    LoveData: () => ({}),
  },
}
