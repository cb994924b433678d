/** The role's record and items at login, and the heartbeat. */
import { ItemPackType } from '../../rules/items.ts'
import type { Feature } from '../game/Feature.ts'
import { wrapRecord } from '../store/Role.ts'
import { WORLD } from '../store/Stored.ts'

declare module '../game/Happenings.ts' {
  interface Happenings {
    /** The player is online. `catchUp` can't tell: other players open a role too. */
    heartbeat: Record<string, never>
  }
}

export const game: Feature = {
  playerInfo: ({ role, stacks, records, timeZone, purchases }) => ({
    roleData: wrapRecord(role.record),
    openTime: records.get('world', WORLD)!.openTime,
    timeZone,
    purchases,
    itemData: stacks(ItemPackType.Bag),
    bankItemData: stacks(ItemPackType.Storehouse),
  }),

  handlers: {
    /** Like every request it opens the role, so it also brings the pushes of what time has done. */
    SystemTime({ now, roleToken, emit }) {
      emit('heartbeat', {})
      return { systemTime: now, roleToken }
    },
  },
}
