/** Experience, which is given like an item, becomes levels. */
import { EXP_ITEM_ID } from '../../rules/items.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'

declare module '../game/Happenings.ts' {
  interface Happenings {
    /** Once for each level, also when several are reached at a stroke. */
    levelReached: { level: number }
  }
}

const isTop = (level: number) => !(level + 1 in tables.Level)

export const levels: Feature = {
  takesOver: {
    wants: item => item.id === EXP_ITEM_ID,
    receive({ role: { record }, emit }, { itemNum }) {
      record.exp += itemNum
      while (!isTop(record.level) && record.exp >= tables.Level[record.level].exp) {
        record.exp -= tables.Level[record.level].exp
        record.level++
        emit('levelReached', { level: record.level })
      }
      if (isTop(record.level)) record.exp = 0
    },
  },
}
