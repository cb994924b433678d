/** The diamonds that finish a job at once, by the seconds that it still needs; 0 outside the table. */
import type { Tables } from '../../tables/generated/Tables.ts'

export function speedUpPrice(accelerate: Tables['Accelerate'], seconds: number) {
  const row = Object.values(accelerate).find(({ start, finish }) => start < seconds && seconds <= finish)
  return row ? row.param + Math.ceil((seconds - row.start) / row.time) * row.cost : 0
}
