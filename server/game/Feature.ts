/** All that one feature adds to the game service. Everything is optional; `allFeatures.ts` lists them. */
import type { Draft } from '../../proto/Draft.ts'
import type { Proto } from '../../proto/generated/Proto.ts'
import type { ItemRow } from '../../tables/generated/Tables.ts'
import type { Handlers } from './Handlers.ts'
import type { Happenings } from './Happenings.ts'
import type { Cause } from './Inventory.ts'
import type { Player, Surroundings } from './Player.ts'

export interface Feature {
  handlers?: Handlers
  /** Does what time has done up to `until`. Runs whenever a role is opened: quick and idle when nothing is due. */
  catchUp?(player: Player, until: number): void
  /** Once when the role is made, and once when it is opened on a later day, however many days have passed. */
  newDay?(player: Player): void
  /** Ends each of the player's own requests that succeeds, the heartbeat too: quick, and idle when nothing is new. */
  afterRequest?(player: Player, requestId: number): void
  /** The role's connection has ended. Not called when the server dies. */
  left?(surroundings: Surroundings, roleId: number): void
  /** Its fields of the `PlayerInfo` reply. */
  playerInfo?(player: Player): Draft<Proto.Game.G2C_LoginRole>
  on?: { [Name in keyof Happenings]?: (player: Player, happening: Happenings[Name]) => void }
  takesOver?: ItemTaker
}

/** Items that become something else when they are given, and never lie in a container. */
export interface ItemTaker {
  wants(item: ItemRow): boolean
  receive(player: Player, given: Proto.Common.Item, cause?: Cause): void
}
