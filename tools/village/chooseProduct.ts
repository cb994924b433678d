/** What a building makes next: first what orders need, else the best earnings for the time that the job takes. */
import { BATCH } from '../../tables/economy.ts'
import type { BuildingRow } from '../../tables/generated/Tables.ts'
import { COINS, productOf } from '../../tables/ids.ts'
import { tables } from '../../tables/tables.ts'
import { needsOf } from './needsOf.ts'
import type { Sight } from './Sight.ts'

/**
 * Scores each product that the building may make at its level and the player's, and returns the id
 * of the best, or undefined if none scores above 0. Stock is weighed against needsOf, so goods
 * that orders lack come far ahead of the rest.
 */
export function chooseProduct(sight: Sight, row: BuildingRow, untilNext: number) {
  const needs = needsOf(sight)
  const spare = (good: number) => sight.count(good) - (needs.get(good) ?? 0)
  const offers = ({ product, level }: BuildingRow) =>
    product
      .map(id => tables.Product[id])
      .filter(job => job.building_limit <= level && job.condition <= sight.record('level'))
  const materials = sight.sites.flatMap(site => offers(site.row)).flatMap(job => job.cost)

  const scored = offers(row).map(({ id, cost, time, products: [good] }) => {
    // Counts the jobs of the whole village, not only those of this building.
    const coming = sight.production.productQueueList.filter(job => job.productNo === productOf(good.id)).length * BATCH
    const stock = spare(good.id) + coming
    // Only what orders wait for may use up what they wait for.
    const usable = stock < 0 ? sight.count : spare
    if (cost.some(part => usable(part.id) < part.num)) return { id, score: 0 }

    const wanted = materials.reduce((sum, part) => sum + (part.id === good.id ? part.num : 0), 0)
    // With wanted at 20, a stock of -1 weighs 100, 15 weighs 2, 50 weighs 1 and 80 weighs 0.3.
    const weight = stock < 0 ? 100 : stock < wanted ? 2 : stock < wanted + 60 ? 1 : 0.3
    const price = cost.reduce((sum, part) => sum + part.num * (part.id === COINS ? 1 : tables.Item[part.id].price), 0)
    // A job shorter than untilNext is rated as if it took that long: 60 against 300 divides by
    // 300.
    return { id, score: (tables.Item[good.id].price * good.num * weight - price) / Math.max(time, untilNext) }
  })
  return scored.filter(({ score }) => score > 0).sort((a, b) => b.score - a.score)[0]?.id
}
