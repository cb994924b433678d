/** What still locks a function: the player's level first, then the main house's. One without a row is open. */
import type { FuncUnlockRow } from '../../tables/generated/Tables.ts'

export function unmetLimit(row: FuncUnlockRow | null | undefined, level: number, houseLevel: number) {
  if (row && row.lv_limit > level) return { of: 'player', level: row.lv_limit } as const
  if (row && row.house_limit > houseLevel) return { of: 'house', level: row.house_limit } as const
}
