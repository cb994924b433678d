/** Building, upgrading and repairing: kinds, footprints, prices, times, and what keeps a player from a step. */

import type { BuildingDescRow, BuildingRow, Tables } from '../tables/generated/Tables.ts'
import { BuildType, CONDITION, EFFECT } from './BuildType.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from './items.ts'
import { settingOf } from './settingOf.ts'
import { FuncEnum, unmetLimit } from './unlocking.ts'

export { BuildType, CONDITION, EFFECT } from './BuildType.ts'
export { RUINED_TRAIN_STATION, RUINED_TRUCK_YARD } from './ids.ts'

/** What work a building is under. A repair counts as `Upgrading`. */
export enum BuildQueueType {
  Unknown = 0,
  Building = 1,
  Upgrading = 2,
  Finish = 3,
}

/** What the rules for building and reclaiming need to know of a player. */
export interface Standing {
  level: number
  houseLevel: number
  freeWorkers: number
  /** One for each building on the map, those under construction included. */
  rows: readonly BuildingRow[]
  /** One for each building in the store. */
  storedRows: readonly BuildingRow[]
  /** How often work towards this row was begun. */
  times(buildNo: number): number
  count(itemNo: number): number
}

/** The first thing that keeps a player from beginning a new building, wherever it is to stand. */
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
  const locked = unmetLimit(tables.FuncUnlock[LATER_TABS[firstRow.type] ?? FuncEnum.MakeBuild], level, houseLevel)
  if (locked) return { reason: locked.of === 'house' ? 'house' : 'level', need: locked.level }

  const most = countLimit(firstRow, houseLevel)
  const owned = [...rows, ...storedRows].filter(row => row.building === firstRow.building).length
  if (most > 0 && owned >= most) return { reason: 'count', most }
  return upgradeObstacle(tables, firstRow, standing)
}

/**
 * Which `BuildingCost` row prices the step from a level row: each further time that it is made costs more. `times` is
 * how often work towards its `next_level` was begun. 0 for a row without prices.
 */
export function costIdOf({ cost }: Pick<BuildingRow, 'cost'>, times: number): number {
  return (cost.find(entry => entry.num > times) ?? cost.at(-1))?.cost ?? 0
}

/**
 * How many buildings of a kind a player may own, on the map and in the store together. It takes the kind's first row,
 * and gives 0 where the table names no limit.
 */
export function countLimit({ limit }: Pick<BuildingRow, 'limit'>, houseLevel: number): number {
  return limit.findLast(entry => entry.level <= houseLevel)?.limit ?? 0
}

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

/** Where a building stands: its front tile, behind which all others lie. */
export interface Place {
  posX: number
  posY: number
  /** 0 normal; 1 flipped, which swaps width and length. */
  direction: number
}

/** The tiles that a building covers, both ends included. */
export interface Footprint {
  minX: number
  minY: number
  maxX: number
  maxY: number
}

type Sides = Pick<BuildingDescRow, 'width' | 'length'>

/** How many tiles a building covers along x and y. */
export const footprintSize = ({ width, length }: Sides, direction: number) =>
  direction === 0 ? { width, height: length } : { width: length, height: width }

export function footprint(kind: Sides, { posX, posY, direction }: Place): Footprint {
  const { width, height } = footprintSize(kind, direction)
  return { minX: posX - width + 1, minY: posY - height + 1, maxX: posX, maxY: posY }
}

export const overlap = (a: Footprint, b: Footprint) =>
  a.minX <= b.maxX && b.minX <= a.maxX && a.minY <= b.maxY && b.minY <= a.maxY

export function tilesOf({ minX, minY, maxX, maxY }: Footprint): [x: number, y: number][] {
  const tiles: [number, number][] = []
  for (let y = minY; y <= maxY; y++) for (let x = minX; x <= maxX; x++) tiles.push([x, y])
  return tiles
}

/** The share of building and production time, in 1/10000, that newcomers save while the main house is low, and lovers. */
export function timeCut(
  tables: Pick<Tables, 'MainHouse' | 'Buff' | 'Global'>,
  { mainHouseNo, hasLover }: { mainHouseNo: number; hasLover: boolean },
): number {
  const newcomers = tables.Buff[tables.MainHouse[mainHouseNo]?.buff]?.param[0] ?? 0
  const lovers = hasLover ? tables.Buff[settingOf(tables.Global, 'loversBuff')].param[0] : 0
  return 10000 - ((10000 - newcomers) * (10000 - lovers)) / 10000
}

/** The main-house level from which on the catalogue offers a kind. */
export const openingLevel = (firstRow: Pick<BuildingRow, 'build_limit'>): number =>
  firstRow.build_limit?.[0]?.param2 ?? 0

/** What the step from a level row costs a player now. */
export function priceOf(tables: Pick<Tables, 'BuildingCost'>, row: BuildingRow, { times }: Pick<Standing, 'times'>) {
  return tables.BuildingCost[costIdOf(row, times(row.next_level))]?.cost ?? []
}

/** The first thing that keeps a player from the step that starts at a level row: an upgrade, a repair, a construction. */
export type UpgradeObstacle =
  | { reason: 'top' }
  | { reason: 'workers'; missing: number }
  | { reason: 'level'; need: number }
  | { reason: 'noBuilding' | 'buildingLevel' | 'buildingCount'; kind: number; have: number; need: number }
  | { reason: 'money'; itemNo: number }
  /** The entries of the price that are short, with their full amounts. */
  | { reason: 'materials'; short: { id: number; num: number }[] }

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

/** How long the construction, upgrade or repair that starts from a row takes, with the `timeCut` as it begins. */
export function workSeconds({ time }: Pick<BuildingRow, 'time'>, saved: number): number {
  return Math.ceil((time * (10000 - saved)) / 10000)
}
