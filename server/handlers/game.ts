/** The `Game` namespace: the role's state at login, and the heartbeat. */
import type { Handlers } from '../game/Handlers.ts'
import { PackType } from '../game/Inventory.ts'
import { wrapRecord } from '../game/wrapRecord.ts'
import { WORLD } from '../store/Stored.ts'

/**
 * Both handlers only read what the transaction hands them and return their reply; `PlayerInfo`
 * sends the record with its fields wrapped and lists the stacks of bag and storehouse apart.
 */
export const game = {
  PlayerInfo({ role, stacks, records }) {
    return {
      roleData: wrapRecord(role.record),
      openTime: records.get('world', WORLD)!.openTime,
      itemData: stacks(PackType.Bag),
      bankItemData: stacks(PackType.Storehouse),
      pedlarData: {},
      signData: {},
    }
  },

  SystemTime({ now, roleToken }) {
    return { systemTime: now, roleToken }
  },
} satisfies Handlers
