/** Goods, the jobs that make them, and the buildings where that happens. */

import { COINS, itemOf, MAIN_HOUSE, productOf } from '../../../rules/ids.ts'
import type { Tables } from '../../generated/Tables.ts'
import { type Amount, range } from '../../table.ts'
import { all, each, type Rule } from './rule.ts'

// ---- buildings that produce --------------------------------------------------------------------

const workshops: Rule = ({ Building, Product }, report) => {
  for (const row of all(Building).filter(row => row.product.length > 0)) {
    const tiers = row.product.map(id => Product[id].building_limit)
    const rises = tiers.every((tier, i) => i === 0 || tier >= tiers[i - 1])
    if (!rises) report(['Building', row.id, 'product'], 'must ascend in building_limit')

    if (tiers[0] !== 1) report(['Building', row.id, 'product'], 'the first good must come with level 1')

    const slots = row.queue_cost.map(cost => cost.slot).join()
    const isComplete = row.queue_limit >= 2 && slots === range(3, row.queue_limit).join()
    if (!isComplete) report(['Building', row.id, 'queue_cost'], 'needs a price for each place from 3 to queue_limit')

    if (row.product_limit < 2) report(['Building', row.id, 'product_limit'], 'must be 2 to 4')
  }
}

// ---- jobs --------------------------------------------------------------------------------------

const coinsFirst = each(['Product', 'cost'], 'coins come first', row => row.cost[0].id === COINS)
const materials = each(['Product', 'cost'], 'materials must be goods that can be bought', (row, { Item }) => {
  const isBuyable = ({ id }: Amount) => Item[id].pack_type === 2 && Item[id].diamond.length === 2
  return row.cost.slice(1).every(isBuyable)
})
const numbered = each(
  ['Product', 'products'],
  'must bring the item with the number of the product less 170000',
  row => row.products[0].id === itemOf(row.id),
)

/** A new building or level whose first goods can't be made yet would puzzle its owner. */
const inTime: Rule = (tables, report) => {
  const makers = new Map(all(tables.Building).flatMap(row => row.product.map(id => [id, row.building])))
  const houseForGood = (id: number) => houseForLevel(tables, makers.get(id)!, tables.Product[id].building_limit)
  for (const { id, cost } of all(tables.Product)) {
    const isLate = cost.slice(1).some(material => houseForGood(productOf(material.id)) > houseForGood(id))
    if (isLate) report(['Product', id, 'cost'], 'its materials must be possible at the same main-house level')
  }
}

/** The main-house level that allows a level of another kind; infinite where there is none. */
export function houseForLevel({ Building, BuildingDesc }: Tables, kind: number, level: number) {
  let house = 1
  let row = Building[BuildingDesc[kind].building]
  while (row && row.level < level) {
    house = Math.max(house, ...row.build_limit.filter(({ param1 }) => param1 === MAIN_HOUSE).map(each => each.param2))
    const next = Building[row.next_level]
    // Levels that lead in a circle are told of by their own rule.
    if (next && next.level <= row.level) break
    row = next
  }
  return row ? house : Number.POSITIVE_INFINITY
}

// ---- things ------------------------------------------------------------------------------------

const goods: Rule = ({ Item }, report) => {
  for (const row of all(Item).filter(row => row.pack_type === 2)) {
    if (!(row.exp[0] > 0)) report(['Item', row.id, 'exp'], 'goods of orders bring experience')
    if (row.diamond.length !== 2) report(['Item', row.id, 'diamond'], 'goods of orders can be bought')
    const isMade = row.price > 0 && row.get_jump.length > 0
    if (!isMade) report(['Item', row.id, 'price'], 'goods have a price and a building')
  }
}
const icons = each(['Item', 'small_icon'], 'must be the same name as icon', row => row.small_icon === row.icon)

export const productionRules = [workshops, coinsFirst, materials, numbered, inTime, goods, icons]
