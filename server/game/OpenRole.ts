/** A role while a transaction works on it: the `Player` that the rules get, and the pushes that follow. */
import { isDeepStrictEqual } from 'node:util'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { Item } from '../../tables/data/items.ts'
import type { Role, RoleRecord } from '../store/Role.ts'
import { wrapRecord } from '../store/Role.ts'
import type { Features } from './Features.ts'
import { type Cause, Inventory, type Items, type Payment } from './Inventory.ts'
import { sumUp } from './items.ts'
import type { Player, Surroundings } from './Player.ts'

/** The client adds 1 to these with the reply: pushed as well, each deal and trip would count twice. */
const COUNTED_BY_CLIENT = ['pedlar', 'truck', 'train']

export class OpenRole {
  readonly player: Player
  readonly pushed: Uint8Array[] = []
  readonly pushedAfterReply: Uint8Array[] = []
  private readonly inventory: Inventory
  private readonly recordBefore: RoleRecord

  constructor(
    role: Role,
    surroundings: Surroundings,
    private readonly features: Features,
  ) {
    this.inventory = new Inventory(role)
    this.recordBefore = { ...role.record, photos: [...role.record.photos] }
    this.player = {
      ...surroundings,
      role,
      count: itemNo => this.inventory.count(itemNo),
      stacks: packType => this.inventory.stacks(packType),
      give: (items, cause) => this.give(items, cause),
      take: (items, payment) => this.take(items, payment),
      push: (id, message) => this.pushed.push(encodeFrame(id, message)),
      pushAfterReply: (id, message) => this.pushedAfterReply.push(encodeFrame(id, message)),
      emit: (name, happening) => features.emit(this.player, name, happening),
    }
  }

  /** Items and record go first: whatever the client does about the other messages reads the new values. */
  frames(): Uint8Array[] {
    const frames = this.inventory.changes.map(change => encodeFrame(SCProtos.ItemChange, change))
    const changed = changedFields(this.recordBefore, this.player.role.record)
    if (changed) frames.push(encodeFrame(SCProtos.UpdatePlayerInfo, { roleData: wrapRecord(changed) }))
    return [...frames, ...this.pushed]
  }

  private give(items: Items, cause?: Cause) {
    for (const item of sumUp(items)) {
      const taker = this.features.takerOf(Item[item.itemNo])
      if (taker) taker.receive(this.player, item, cause)
      else this.inventory.add(item, cause)
      if (!cause?.isRefund) this.player.emit('itemGained', { ...item, ...cause })
    }
  }

  private take(items: Items, payment?: Payment) {
    const sums = sumUp(items)
    for (const item of sums) this.inventory.remove(item, payment)
    for (const item of sums) this.player.emit('itemSpent', { ...item, changeType: payment?.changeType })
  }
}

function changedFields(before: RoleRecord, after: RoleRecord): Partial<RoleRecord> | undefined {
  const entries = Object.entries(after).filter(
    ([field, value]) =>
      !COUNTED_BY_CLIENT.includes(field) && !isDeepStrictEqual(value, before[field as keyof RoleRecord]),
  )
  if (entries.length === 0) return
  // A level is shown with its experience, also when that happens to be the same as before.
  return { ...Object.fromEntries(entries), ...(after.level !== before.level && { exp: after.exp }) }
}
