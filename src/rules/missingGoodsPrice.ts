/** The diamonds that buy what is missing of some needs, rounded up once. Items without a price add nothing. */
import type { Tables } from '../../tables/generated/Tables.ts'

export interface Need {
  id: number
  num: number
}

/** Fractions such as 0.1 + 0.2 come out a hair too large, which must not cost a whole diamond. */
const ROUNDING_ERROR = 1e-9

export function missingGoodsPrice(items: Tables['Item'], needs: readonly Need[], held: (itemNo: number) => number) {
  let price = 0
  for (const { id, num } of needs) {
    const [units, diamonds] = items[id]?.diamond ?? []
    if (diamonds !== undefined) price += (Math.max(0, num - held(id)) * diamonds) / units
  }
  return Math.max(0, Math.ceil(price - ROUNDING_ERROR))
}
