/** One role inside a transaction, as the rules see it. It can be taken apart: `{ role, give }`. */
import type { Draft } from '../../proto/Draft.ts'
import type { Proto } from '../../proto/generated/Proto.ts'
import type { MessageOf, PushOf } from '../../proto/generated/ProtoDefine.ts'
import type { Day } from '../../rules/days.ts'
import type { ItemPackType } from '../../rules/items.ts'
import type { Purchases } from '../../rules/Purchases.ts'
import type { GiftCodes } from '../features/giftCodes.ts'
import type { Records } from '../store/Records.ts'
import type { Role } from '../store/Role.ts'
import type { Dice } from './Dice.ts'
import type { Happenings } from './Happenings.ts'
import type { Cause, Items, Payment } from './Inventory.ts'

export interface Player extends Surroundings {
  readonly role: Role
  count(itemNo: number): number
  stacks(packType: ItemPackType): Proto.Common.PackItem[]
  give(items: Items, cause?: Cause): void
  take(items: Items, payment?: Payment): void
  /** Sent once the transaction is on disk, if the player is online. */
  push<Id extends keyof PushOf>(id: Id, message: Draft<MessageOf[Id]>): void
  /** Behind the reply, for the few pushes that the client must not hear before it. */
  pushAfterReply<Id extends keyof PushOf>(id: Id, message: Draft<MessageOf[Id]>): void
  /** The features that listen run at once, in the same transaction. */
  emit<Name extends keyof Happenings>(name: Name, happening: Happenings[Name]): void
}

/** The same for all players of a transaction. */
export interface Surroundings {
  readonly now: number
  readonly timeZone: string
  /** In that zone. */
  readonly today: Day
  readonly purchases: Purchases
  readonly giftCodes: GiftCodes
  readonly dice: Dice
  /** For what belongs to no single role. */
  readonly records: Records
  /** Any role, caught up with time; nothing for an id that no role has. */
  player(roleId: number): Player | undefined
  /** Like `push`, to any role and without opening it. It arrives behind all that was `push`ed. */
  tell<Id extends keyof PushOf>(roleId: number, id: Id, message: Draft<MessageOf[Id]>): void
}
