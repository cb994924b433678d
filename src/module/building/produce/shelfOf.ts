/** The products that a building shows: those it can make, up to and with the first that it cannot. */
import type { ProductRow } from '../../../../tables/generated/Tables.ts'

type Product = Pick<ProductRow, 'id' | 'condition' | 'building_limit'>

export function shelfOf(products: readonly Product[], buildingLevel: number, playerLevel: number) {
  const all = products.map(({ id, condition, building_limit }) => ({
    id,
    unlock: condition <= playerLevel && building_limit <= buildingLevel,
  }))
  const firstLocked = all.findIndex(product => !product.unlock)
  return firstLocked < 0 ? all : all.slice(0, firstLocked + 1)
}
