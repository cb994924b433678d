/** What a player without trade sells next: the stack that brings most, but for what the workshops can use. */
import { Product } from '../data/goods.ts'
import { Item } from '../data/items.ts'
import type { Amount } from '../table.ts'

export const SALE_SECONDS = 8
const IN_STOREHOUSE = 2
/** Fewer are not worth the way to the storehouse. */
const LEAST = 20

/** `offered` are the products of all buildings: the materials for one job of each are kept. */
export function nextSale(stock: Map<number, number>, offered: number[]): Amount | undefined {
  const materials = offered.flatMap(id => Product[id].cost)
  const kept = (good: number) => materials.reduce((sum, { id, num }) => sum + (id === good ? num : 0), 0)
  const worth = ({ id, num }: Amount) => Item[id].price * num
  return [...stock]
    .filter(([id]) => Item[id].pack_type === IN_STOREHOUSE)
    .map(([id, num]) => ({ id, num: num - kept(id) }))
    .filter(({ num }) => num >= LEAST)
    .sort((a, b) => worth(b) - worth(a))[0]
}
