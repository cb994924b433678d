/** The room inside the main house: what its comfort brings, and what new offers in its store cost. */
import type { MainHouseDecorationRow, Tables } from '../tables/generated/Tables.ts'

/** `MainHouseDecoration.type`, the fourteen places of the room. */
export enum HouseDressType {
  Wall = 1,
  Floor,
  Bed,
  Desk,
  Decoration,
  Calendar,
  Clock,
  Cabinet,
  Box,
  TV,
  Phone,
  Lamp,
  Mirror,
  Radio,
}

/** `MainHouseDecoration.money_type`; 0 for what everybody has. */
export enum HouseDressMoneyType {
  Coin = 1,
  Diamond = 2,
}

/** The latest visits, of which the room's book has one entry for each visitor. */
export const KEPT_VISITS = 30

/** Arrangements that a player can keep. */
export const ROOM_PLANS = 3
export const LONGEST_PLAN_NAME = 7

/** Decoration points an hour. The last band has no upper end. */
export function pointsAnHour(table: Tables['DecorationCoin'], cozy: number): number {
  const bands = Object.values(table).sort((a, b) => a.bottom - b.bottom)
  return bands.findLast(band => band.bottom <= cozy)?.auto ?? 0
}

/** Whether one of these pieces is of that kind. */
export const hasKind = (ids: readonly number[], type: number) => ids.some(id => kindOf(id) === type)

/**
 * Whether it can be bought by who owns these: a better piece needs one of its kind, the first perhaps one of another, and
 * something to stand on.
 */
export function isUnlocked(piece: MainHouseDecorationRow, owned: readonly number[]) {
  const { type, level, unlock } = piece
  if (level > 1) return hasKind(owned, type)
  return canStand(piece, owned) && (unlock === 0 || hasKind(owned, kindOf(unlock)))
}

/**
 * What refers to the desk stands on it; all else stands on the floor or hangs on a wall. After a parting the desk may be
 * gone, and its things wait for a new one.
 */
export const canStand = ({ reference }: MainHouseDecorationRow, ids: readonly number[]) =>
  reference !== HouseDressType.Desk || hasKind(ids, reference)

/** The ids of the pieces are made so. */
const kindOf = (id: number) => Math.floor(id / 100)
