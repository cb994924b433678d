/** How long a job takes. Each cut, in 1/10000, shortens what the others have left. */
import type { ProductRow } from '../../../tables/generated/Tables.ts'

/** Fractions come out a hair too large, which must not cost a whole second. */
const ROUNDING_ERROR = 1e-9

export function jobSeconds(product: ProductRow, cuts: readonly number[]): number {
  const seconds = cuts.reduce((left, cut) => (left * (10000 - cut)) / 10000, product.time)
  return Math.max(1, Math.ceil(seconds - ROUNDING_ERROR))
}
