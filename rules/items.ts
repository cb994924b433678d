/** The items that the code knows by number, where they are kept, and what missing ones cost. */

import type { Tables } from '../tables/generated/Tables.ts'
import { COINS, SLOT_COUPON, VOUCHERS } from './ids.ts'
import { settingOf } from './settingOf.ts'

/** The items that the code knows by their number. All of them lie in the bag. */
export const GOLD_ITEM_ID = COINS
/** The premium currency, which players know as credit vouchers. */
export const DIAMOND_ITEM_ID = VOUCHERS
/** Experience, as an entry of a reward. */
export const EXP_ITEM_ID = 10000004
/** Unlocks a production slot. */
export const UNLOCK_SLOT_ITEM_ID = SLOT_COUPON
/** Skips one rewarded advertisement. */
export const AD_TICKET_ITEM_ID = 10000007

/** Where an item is kept: the `pack_type` of its row. */
export enum ItemPackType {
  Bag = 1,
  Storehouse = 2,
}

/** The causes of an item change that the client tells apart by name. */
export enum ItemsSource {
  Train = 25,
  Truck = 26,
  TruckEvent = 29,
  HouseDressStore = 78,
}

/** The causes of an item change by number. Gains of 60 are shown without flying to their counter. */
export enum PackSourceType {
  Pack_Source_Type0 = 0,
  Pack_Source_Type1 = 1,
  Pack_Source_Type2 = 2,
  Pack_Source_Type3 = 3,
  Pack_Source_Type4 = 4,
  Pack_Source_Type5 = 5,
  Pack_Source_Type6 = 6,
  Pack_Source_Type7 = 7,
  Pack_Source_Type8 = 8,
  Pack_Source_Type9 = 9,
  Pack_Source_Type10 = 10,
  Pack_Source_Type11 = 11,
  Pack_Source_Type12 = 12,
  Pack_Source_Type13 = 13,
  Pack_Source_Type14 = 14,
  Pack_Source_Type15 = 15,
  Pack_Source_Type16 = 16,
  Pack_Source_Type17 = 17,
  Pack_Source_Type18 = 18,
  Pack_Source_Type19 = 19,
  Pack_Source_Type20 = 20,
  Pack_Source_Type21 = 21,
  Pack_Source_Type22 = 22,
  Pack_Source_Type23 = 23,
  Pack_Source_Type24 = 24,
  Pack_Source_Type25 = 25,
  Pack_Source_Type26 = 26,
  Pack_Source_Type27 = 27,
  Pack_Source_Type28 = 28,
  Pack_Source_Type29 = 29,
  Pack_Source_Type30 = 30,
  Pack_Source_Type31 = 31,
  Pack_Source_Type32 = 32,
  Pack_Source_Type33 = 33,
  Pack_Source_Type34 = 34,
  Pack_Source_Type35 = 35,
  Pack_Source_Type36 = 36,
  Pack_Source_Type37 = 37,
  Pack_Source_Type38 = 38,
  Pack_Source_Type39 = 39,
  Pack_Source_Type40 = 40,
  Pack_Source_Type41 = 41,
  Pack_Source_Type42 = 42,
  Pack_Source_Type43 = 43,
  Pack_Source_Type44 = 44,
  Pack_Source_Type45 = 45,
  Pack_Source_Type46 = 46,
  Pack_Source_Type47 = 47,
  Pack_Source_Type48 = 48,
  Pack_Source_Type49 = 49,
  Pack_Source_Type50 = 50,
  Pack_Source_Type51 = 51,
  Pack_Source_Type52 = 52,
  Pack_Source_Type53 = 53,
  Pack_Source_Type54 = 54,
  Pack_Source_Type55 = 55,
  Pack_Source_Type56 = 56,
  Pack_Source_Type57 = 57,
  Pack_Source_Type58 = 58,
  Pack_Source_Type59 = 59,
  Pack_Source_Type60 = 60,
  Pack_Source_Type61 = 61,
  Pack_Source_Type62 = 62,
}

/** So many of an item are wanted. */
export interface Need {
  id: number
  num: number
}

/** Fractions such as 0.1 + 0.2 come out a hair too large, which must not cost a whole diamond. */
const ROUNDING_ERROR = 1e-9

/** The diamonds that buy what is missing of some needs, rounded up once. Items without a price add nothing. */
export function missingGoodsPrice(items: Tables['Item'], needs: readonly Need[], held: (itemNo: number) => number) {
  let price = 0
  for (const { id, num } of needs) {
    const [units, diamonds] = items[id]?.diamond ?? []
    if (diamonds !== undefined) price += (Math.max(0, num - held(id)) * diamonds) / units
  }
  return Math.max(0, Math.ceil(price - ROUNDING_ERROR))
}

/** How many goods a storehouse holds: what the server grants, and the permanent extension once it is taken. */
export function storehouseCapacity(Global: Tables['Global'], role: { bank: number; tmpBank: number }) {
  return role.bank + (role.tmpBank > 0 ? settingOf(Global, 'storehouseExtension') : 0)
}
