/** What standing buildings grant by the `effect` of their rows. */
import type { BuildingRow, Tables } from '../../../tables/generated/Tables.ts'

/** Workers added, room of the storehouse, and four rates in 1/10000. */
export const EFFECT = { workers: 1, output: 2, room: 3, fieldTime: 4, boothCoins: 5, workshopTime: 6 }

/** The sum of one effect over the rows on which buildings stand. */
export function grantOf(rows: readonly BuildingRow[], type: number): number {
  let sum = 0
  for (const { effect } of rows) sum += effect.find(each => each.type === type)?.param1 ?? 0
  return sum
}

/** Each level names only the workers that it adds, so all levels up to this one count. */
export function workersOf({ Building, BuildingDesc }: Pick<Tables, 'Building' | 'BuildingDesc'>, row: BuildingRow) {
  const built = [row]
  let earlier = Building[BuildingDesc[row.building].building]
  for (; earlier && earlier.level < row.level; earlier = Building[earlier.next_level]) built.push(earlier)
  return grantOf(built, EFFECT.workers)
}
