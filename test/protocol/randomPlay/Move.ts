/** A request by its name, and what the random player makes one of. */

import type { Random } from '../../../map/random.ts'
import type { Draft } from '../../../proto/Draft.ts'
import type { CSProtos, RequestOf } from '../../../proto/generated/ProtoDefine.ts'
import type { Handlers } from '../../../server/game/Handlers.ts'
import type { Player } from '../../../server/game/Player.ts'

export type Name = keyof Handlers
export type RequestNamed<Named extends Name> = RequestOf[(typeof CSProtos)[Named] & keyof RequestOf]

export interface Move {
  name: Name
  body: object
  /** The type of the advertisement that carries it. */
  ad?: number
}

export interface Choice {
  player: Player
  /** The ids of the other roles. */
  others: number[]
  dice: Random
  /** Mostly one that is promising, sometimes any. Without one, the move is given up. */
  one<Entry>(list: readonly Entry[], isPromising?: (entry: Entry) => unknown): Entry
}

export type Moves = { [Named in Name]?: (choice: Choice) => Draft<RequestNamed<Named>> }
