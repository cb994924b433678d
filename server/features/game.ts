/** The role's record and items at login, and the heartbeat. */
import { ItemPackType } from '../../src/rules/ItemPackType.ts'
import type { Feature } from '../game/Feature.ts'
import { wrapRecord } from '../game/wrapRecord.ts'
import { WORLD } from '../store/Stored.ts'

export const game: Feature = {
  playerInfo: ({ role, stacks, records }) => ({
    roleData: wrapRecord(role.record),
    openTime: records.get('world', WORLD)!.openTime,
    itemData: stacks(ItemPackType.Bag),
    bankItemData: stacks(ItemPackType.Storehouse),
  }),

  handlers: {
    /** Like every request it opens the role, so it also brings the pushes of what time has done. */
    SystemTime: ({ now, roleToken }) => ({ systemTime: now, roleToken }),
  },
}
