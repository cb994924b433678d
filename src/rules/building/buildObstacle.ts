/** The first thing that keeps a player from beginning a new building, wherever it is to stand. */
import type { BuildingRow, Tables } from '../../../tables/generated/Tables.ts'
import { FuncEnum } from '../FuncEnum.ts'
import { unmetLimit } from '../unmetLimit.ts'
import { BuildType } from './BuildType.ts'
import { countLimit } from './countLimit.ts'
import { openingLevel } from './openingLevel.ts'
import type { Standing } from './Standing.ts'
import { type UpgradeObstacle, upgradeObstacle } from './upgradeObstacle.ts'

/**
 * Checks a new building in a fixed order and returns the first obstacle, or undefined if there is
 * none. The rules for the kind itself come first: opening level, unlocked tab, number owned. What
 * passes them goes on to upgradeObstacle, which treats construction as the step that starts at the
 * kind's first row.
 */
export type BuildObstacle = UpgradeObstacle | { reason: 'house'; need: number } | { reason: 'count'; most: number }

/** The tabs of the catalogue that open later than the catalogue itself. */
const LATER_TABS: Record<number, FuncEnum> = {
  [BuildType.Decorative]: FuncEnum.Decoration,
  [BuildType.Wonder]: FuncEnum.Wonder,
}

export function buildObstacle(
  tables: Pick<Tables, 'BuildingCost' | 'FuncUnlock'>,
  firstRow: BuildingRow,
  standing: Standing,
): BuildObstacle | undefined {
  const { level, houseLevel, rows, storedRows } = standing
  if (houseLevel < openingLevel(firstRow)) return { reason: 'house', need: openingLevel(firstRow) }
  // A type without an entry in LATER_TABS falls back to the unlock row of MakeBuild.
  const locked = unmetLimit(tables.FuncUnlock[LATER_TABS[firstRow.type] ?? FuncEnum.MakeBuild], level, houseLevel)
  if (locked) return { reason: locked.of === 'house' ? 'house' : 'level', need: locked.level }

  const most = countLimit(firstRow, houseLevel)
  const owned = [...rows, ...storedRows].filter(row => row.building === firstRow.building).length
  // Stored buildings count too: with a limit of 2, one on the map and one in the store refuse a
  // third. A limit of 0 means none is set, so the test is skipped.
  if (most > 0 && owned >= most) return { reason: 'count', most }
  return upgradeObstacle(tables, firstRow, standing)
}
