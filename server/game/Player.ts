/** One role inside a transaction: what a handler can do to it, and the pushes that follow from that. */
import { isDeepStrictEqual } from 'node:util'
import type { Draft } from '../../proto/Draft.ts'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { type MessageOf, type PushOf, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import type { Role, RoleRecord } from '../store/Role.ts'
import { type Cause, Inventory, type Items, type Payment } from './Inventory.ts'
import { wrapRecord } from './wrapRecord.ts'

/** What handlers use are fields, not methods, so that they can take a player apart: `{ role, give }`. */
export class Player {
  readonly #inventory: Inventory
  readonly #recordBefore: RoleRecord
  readonly #pushed: Uint8Array[] = []

  constructor(readonly role: Role) {
    this.#inventory = new Inventory(role)
    this.#recordBefore = { ...role.record, photos: [...role.record.photos] }
  }

  readonly count = (itemNo: number) => this.#inventory.count(itemNo)
  readonly stacks = (packType: number) => this.#inventory.stacks(packType)
  readonly give = (items: Items, cause?: Cause) => this.#inventory.give(items, cause)
  readonly take = (items: Items, payment?: Payment) => this.#inventory.take(items, payment)

  /** Sent once the transaction is on disk, if the player is online. */
  readonly push = <Id extends keyof PushOf>(id: Id, message: Draft<MessageOf[Id]>) => {
    this.#pushed.push(encodeFrame(id, message))
  }

  /** Items and record go first: whatever the client does about the other messages reads the new values. */
  frames(): Uint8Array[] {
    const frames = this.#inventory.changes.map(change => encodeFrame(SCProtos.ItemChange, change))
    const changed = changedFields(this.#recordBefore, this.role.record)
    if (changed) frames.push(encodeFrame(SCProtos.UpdatePlayerInfo, { roleData: wrapRecord(changed) }))
    return [...frames, ...this.#pushed]
  }
}

function changedFields(before: RoleRecord, after: RoleRecord): Partial<RoleRecord> | undefined {
  const entries = Object.entries(after).filter(
    ([field, value]) => !isDeepStrictEqual(value, before[field as keyof RoleRecord]),
  )
  if (entries.length === 0) return
  // A level is shown with its experience, also when that happens to be the same as before.
  return { ...Object.fromEntries(entries), ...(after.level !== before.level && { exp: after.exp }) }
}
