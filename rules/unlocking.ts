/** The functions that unlock as the player grows, and what still locks one. */
import type { FuncUnlockRow } from '../tables/generated/Tables.ts'

/** The functions that unlock as the player grows: the keys of the `FuncUnlock` table. */
export enum FuncEnum {
  GM = 0,
  Set = 1,
  MakeBuild = 2,
  Train = 3,
  Truck = 4,
  Bag = 5,
  Card = 6,
  Mail = 7,
  Friend = 8,
  Task = 9,
  SignIn = 10,
  TimeGift = 11,
  Storehouse = 12,
  Chat = 13,
  Achievement = 14,
  CardDraw = 15,
  StampAlbum = 16,
  MonthlyCard = 17,
  FirstGift = 18,
  Story = 19,
  AccumulativeGift = 20,
  Pass = 21,
  Pedlar = 22,
  Rank = 23,
  PurchaseLimits = 24,
  Decoration = 25,
  TimeLimitTask = 26,
  CardGift1 = 27,
  CardGift2 = 28,
  CardGift3 = 29,
  Navigation = 30,
  Wonder = 31,
}

/** What still locks a function: the player's level first, then the main house's. One without a row is open. */
export function unmetLimit(row: FuncUnlockRow | null | undefined, level: number, houseLevel: number) {
  if (row && row.lv_limit > level) return { of: 'player', level: row.lv_limit } as const
  if (row && row.house_limit > houseLevel) return { of: 'house', level: row.house_limit } as const
}
