/** Goes round the fields and workshops: collects what is done and fills the queue. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { ItemPackType } from '../../rules/items.ts'
import { tables } from '../../tables/tables.ts'
import { chooseProduct } from './chooseProduct.ts'
import type { Habit } from './Habit.ts'
import { needsOf } from './needsOf.ts'
import type { Sight } from './Sight.ts'

/**
 * Visits one site in each call: empties its box, fills its free queue places and returns the
 * seconds spent. The set of visited sites lives on between calls, so each site gets one turn in a
 * round. When no site is left the set is cleared and 0 is returned, and the next call starts a new
 * round.
 */
const SECONDS = 6

export function tendProduction(): Habit {
  const seen = new Set<number>()
  return async (sight, { untilNext }) => {
    const site = sight.sites.find(({ buildId, row, queueLimit }) => {
      const hasWork = sight.boxAt(buildId).length > 0 || sight.jobsAt(buildId).length < queueLimit
      return row.product.length > 0 && row.level > 0 && !seen.has(buildId) && !sight.workAt(buildId) && hasWork
    })
    if (!site) {
      seen.clear()
      return 0
    }
    const { buildId, row, queueLimit } = site
    seen.add(buildId)
    let isBusy = await collect(sight, buildId)
    for (let free = queueLimit - sight.jobsAt(buildId).length; free > 0; free--) {
      const productNo = chooseProduct(sight, row, untilNext)
      // Without a product to choose, the remaining places stay empty.
      if (!productNo) break
      await sight.ask(CSProtos.AddProductToQueue, { buildId, productNo })
      isBusy = true
    }
    return isBusy ? SECONDS : 0
  }
}

async function collect(sight: Sight, buildId: number) {
  const cells = sight.boxAt(buildId).length
  for (let left = cells; left > 0; left--) {
    const [{ slot, productNum }] = sight.boxAt(buildId)
    // Room is made before collecting: with a limit of 100, 95 stored and 8 to come, goods are sold
    // until 92 or fewer remain. An empty storehouse ends the selling even if the product exceeds
    // the limit.
    while (sight.stored > 0 && sight.stored + productNum > sight.record('bank')) await sellSurplus(sight)
    await sight.ask(CSProtos.BuildCollectProduct, { buildId, slot })
  }
  return cells > 0
}

/** A full storehouse: half of what is least wanted goes for its price. */
function sellSurplus(sight: Sight) {
  const needs = needsOf(sight)
  const [{ itemId, num, spare }] = [...sight.stock]
    .filter(([itemId, num]) => num > 0 && tables.Item[itemId].pack_type === ItemPackType.Storehouse)
    .map(([itemId, num]) => ({ itemId, num, spare: num - (needs.get(itemId) ?? 0) }))
    .sort((a, b) => b.spare - a.spare)
  // At least ten pieces go, but never more than are held: a spare of 50 sells 25, while a spare of
  // 6 with 7 held sells all 7.
  const itemNum = Math.min(num, Math.max(10, Math.floor(spare / 2)))
  return sight.ask(CSProtos.PackSellItem, { packType: ItemPackType.Storehouse, itemId, itemNum })
}
