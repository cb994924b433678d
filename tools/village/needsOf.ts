/** Pieces that trucks and trains still wait for, with the materials for what is not in stock. */
import { BATCH } from '../../tables/economy.ts'
import { COINS, productOf } from '../../tables/ids.ts'
import { tables } from '../../tables/tables.ts'
import { aimsOf } from './aimsOf.ts'
import type { Sight } from './Sight.ts'

/**
 * Adds up what the open slots of trains and aimed orders ask for, then follows each shortage down
 * through the recipes. The inner functions share one map, so goods wanted in several places are
 * set against the stock only once.
 */
export function needsOf(sight: Sight) {
  const needs = new Map<number, number>()
  const missing = (good: number) => Math.max(0, (needs.get(good) ?? 0) - sight.count(good))
  function need(good: number, pieces: number) {
    const before = missing(good)
    needs.set(good, (needs.get(good) ?? 0) + pieces)
    // Only the growth of the shortage needs new jobs: with 5 in stock, needs of 3 and then 4 raise
    // it from 0 to 2.
    const jobs = Math.ceil((missing(good) - before) / BATCH)
    const product = tables.Product[productOf(good)]
    if (jobs === 0 || !product) return
    for (const { id, num } of product.cost) if (id !== COINS) need(id, jobs * num)
  }
  const slots = [...sight.trains.flatMap(train => train.orderList), ...aimsOf(sight).flatMap(order => order.itemList)]
  for (const { itemNo, itemNum, state } of slots) if (state === 0) need(itemNo, itemNum)
  return needs
}
