/** How the player keeps fields and workshops busy, and sells what is too much. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { COINS, productOf } from '../../rules/ids.ts'
import { ItemPackType } from '../../rules/items.ts'
import { TaskGoal } from '../../rules/task.ts'
import { BATCH } from '../../tables/economy.ts'
import type { BuildingRow } from '../../tables/generated/Tables.ts'
import { nextSale, SALE_SECONDS } from '../../tables/sim/nextSale.ts'
import { offers } from '../../tables/sim/village.ts'
import { tables } from '../../tables/tables.ts'
import type { Sight } from './Sight.ts'
import type { Habit } from './SteadyPlayer.ts'
import { needsOf, needsOfTasks } from './trade.ts'

const SECONDS = 6

/** Goes round the fields and workshops: collects what is done and fills the queue. */
export function tendProduction(): Habit {
  const seen = new Set<number>()
  return async (sight, { untilNext }) => {
    const site = sight.sites.find(({ buildId, row, queueLimit }) => {
      const hasRoom = sight.jobsAt(buildId).length < queueLimit && buildId !== sight.resting
      const hasWork = sight.boxAt(buildId).length > 0 || hasRoom
      return row.product.length > 0 && row.level > 0 && !seen.has(buildId) && !sight.workAt(buildId) && hasWork
    })
    if (!site) {
      seen.clear()
      return 0
    }
    const { buildId, row, queueLimit } = site
    seen.add(buildId)
    let isBusy = await collect(sight, buildId)
    const room = buildId === sight.resting ? 0 : queueLimit - sight.jobsAt(buildId).length
    for (let free = room; free > 0; free--) {
      const productNo = chooseProduct(sight, row, untilNext)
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
  const itemNum = Math.min(num, Math.max(10, Math.floor(spare / 2)))
  return sight.ask(CSProtos.PackSellItem, { packType: ItemPackType.Storehouse, itemId, itemNum })
}

/** What a building makes next: for tasks, then for orders, else the best earnings for the time that the job takes. */
function chooseProduct(sight: Sight, row: BuildingRow, untilNext: number) {
  const needs = needsOf(sight)
  const needsForTasks = needsOfTasks(sight)
  const wishes = new Map(sight.wishes(TaskGoal.productions).map(({ subject, left }) => [subject, left * BATCH]))
  const spare = (good: number) => sight.count(good) - (needs.get(good) ?? 0)
  const offers = ({ product, level }: BuildingRow) =>
    product
      .map(id => tables.Product[id])
      .filter(job => job.building_limit <= level && job.condition <= sight.record('level'))
  const materials = sight.sites.flatMap(site => offers(site.row)).flatMap(job => job.cost)

  const scored = offers(row).map(({ id, cost, time, products: [good] }) => {
    const coming = sight.production.productQueueList.filter(job => job.productNo === productOf(good.id)).length * BATCH
    const stock = spare(good.id) + coming
    const isForTasks =
      coming < (wishes.get(id) ?? 0) || sight.count(good.id) + coming < (needsForTasks.get(good.id) ?? 0)
    // Only what is waited for may use up what is waited for.
    const usable = isForTasks || stock < 0 ? sight.count : spare
    if (cost.some(part => usable(part.id) < part.num)) return { id, score: 0 }

    const wanted = materials.reduce((sum, part) => sum + (part.id === good.id ? part.num : 0), 0)
    const weight = isForTasks ? 10_000 : stock < 0 ? 100 : stock < wanted ? 2 : stock < wanted + 60 ? 1 : 0.3
    const price = cost.reduce((sum, part) => sum + part.num * (part.id === COINS ? 1 : tables.Item[part.id].price), 0)
    return { id, score: (tables.Item[good.id].price * good.num * weight - price) / Math.max(time, untilNext) }
  })
  return scored.filter(({ score }) => score > 0).sort((a, b) => b.score - a.score)[0]?.id
}

/** Sells one stack from the storehouse, as the tables' player does who has no trade. */
export const sellGoods: Habit = async sight => {
  const sale = nextSale(
    sight.stock,
    sight.sites.flatMap(({ row }) => offers(row)),
  )
  if (!sale) return 0
  await sight.ask(CSProtos.PackSellItem, { packType: ItemPackType.Storehouse, itemId: sale.id, itemNum: sale.num })
  return SALE_SECONDS
}

/** Something for the storehouse's counter, when a task asks for it. */
export const sellForTasks: Habit = async sight => {
  if (sight.stored === 0 || sight.wishes(TaskGoal.coinsFromSales).length === 0) return 0
  await sellSurplus(sight)
  return SALE_SECONDS
}
