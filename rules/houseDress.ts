/** The room inside the main house: what its comfort brings, and what new offers in its store cost. */
import type { Tables } from '../tables/generated/Tables.ts'

export const ROOM_SETTING = { mostRefreshes: 98, refreshPrices: 99, refreshItem: 100, openingLevel: 101 }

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

export const LONGEST_PLAN_NAME = 7

/** Decoration points an hour. The last band has no upper end. */
export function pointsAnHour(table: Tables['DecorationCoin'], cozy: number): number {
  const bands = Object.values(table).sort((a, b) => a.bottom - b.bottom)
  return bands.findLast(band => band.bottom <= cozy)?.auto ?? 0
}

/** The pieces that must be owned before one can be bought: the first of its kind, and for that perhaps another one. */
export function piecesBefore({ type, level, unlock }: { type: number; level: number; unlock: number }): number[] {
  if (level > 1) return [100 * type + 1]
  return unlock > 0 ? [unlock] : []
}
