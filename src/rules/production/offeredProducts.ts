/** The products that a building makes at its level, for a player of some level. */
import type { BuildingRow, ProductRow, Tables } from '../../../tables/generated/Tables.ts'

export function offeredProducts(products: Tables['Product'], row: BuildingRow, playerLevel: number): ProductRow[] {
  return row.product
    .map(productNo => products[productNo])
    .filter(({ building_limit, condition }) => building_limit <= row.level && condition <= playerLevel)
}
