/** The first thing that keeps a player from the step that starts at a level row: an upgrade, a repair, a construction. */
import type { BuildingRow, Tables } from '../../../tables/generated/Tables.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../itemIds.ts'
import { priceOf } from './priceOf.ts'
import type { Standing } from './Standing.ts'

export type UpgradeObstacle =
  | { reason: 'top' }
  | { reason: 'workers'; missing: number }
  | { reason: 'level'; need: number }
  | { reason: 'noBuilding' | 'buildingLevel' | 'buildingCount'; kind: number; have: number; need: number }
  | { reason: 'money'; itemNo: number }
  /** The entries of the price that are short, with their full amounts. */
  | { reason: 'materials'; short: { id: number; num: number }[] }

export const CONDITION = { level: 1, count: 2 }

/** Whether the building itself is busy is for the caller to ask. */
export function upgradeObstacle(
  tables: Pick<Tables, 'BuildingCost'>,
  row: BuildingRow,
  standing: Standing,
): UpgradeObstacle | undefined {
  if (row.next_level <= 0) return { reason: 'top' }
  if (row.human > 0 && standing.freeWorkers < row.human) {
    return { reason: 'workers', missing: row.human - standing.freeWorkers }
  }
  if (standing.level < row.level_limit) return { reason: 'level', need: row.level_limit }
  return unmetCondition(row, standing) ?? shortage(priceOf(tables, row, standing), standing)
}

/** In the order in which the player reads them: by kind. */
function unmetCondition({ build_limit }: BuildingRow, { rows }: Standing): UpgradeObstacle | undefined {
  for (const { type, param1: kind, param2: need } of [...build_limit].sort((a, b) => a.param1 - b.param1)) {
    const levels = rows.filter(row => row.building === kind).map(row => row.level)
    const highest = Math.max(0, ...levels)
    if (type === CONDITION.level && highest < need) {
      return { reason: levels.length === 0 ? 'noBuilding' : 'buildingLevel', kind, have: highest, need }
    }
    if (type === CONDITION.count && levels.length < need) {
      return { reason: 'buildingCount', kind, have: levels.length, need }
    }
  }
}

function shortage(price: { id: number; num: number }[], standing: Standing): UpgradeObstacle | undefined {
  const short = price.filter(({ id, num }) => standing.count(id) < num)
  const money = short.find(({ id }) => id === GOLD_ITEM_ID || id === DIAMOND_ITEM_ID)
  if (money) return { reason: 'money', itemNo: money.id }
  if (short.length > 0) return { reason: 'materials', short }
}
