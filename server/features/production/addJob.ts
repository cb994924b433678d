/** Puts a product into a building's queue. It is paid now, however long it will wait. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID, missingGoodsPrice, type Need } from '../../../rules/items.ts'
import { jobCost, MaterialSource, offeredProducts, ProductQueueType } from '../../../rules/production.ts'
import { tables } from '../../../tables/tables.ts'
import type { Turn } from '../../game/Handlers.ts'
import { itemsOf } from '../../game/itemsOf.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { findLine, type Line, linesOf, productionOf } from './linesOf.ts'
import { settle } from './settle.ts'
import { standingBuilding } from './standingBuilding.ts'
import { workshopOf } from './workshopOf.ts'

/**
 * Checks the building, the offer, the room in the queue and the way of payment, and charges only
 * when all of them hold. The job then joins the end of the queue with the village's next ticket,
 * by which `startJobs` ranks the lines that wait. `settle` starts it at once if it is first in its
 * line and enough workers are free.
 */
const CODE = { noBuilding: 1, notOffered: 2, full: 3, coins: 4, materials: 5, diamonds: 6, underWork: 7, payment: 8 }

export function addJob(turn: Turn, { buildId, productNo, type }: Proto.Building.C2G_BuildAddProductToQueue) {
  const { queueLimit } = standingBuilding(turn, buildId, CODE)
  const { row, bonus } = workshopOf(turn, { buildId, productNo }, turn.now)
  const product = offeredProducts(tables.Product, row, turn.role.record.level).find(({ id }) => id === productNo)
  if (!product) throw new Refusal(CODE.notOffered)
  // `settle` drops lines that have neither jobs nor goods, so a building may have none yet.
  const { queue } = findLine(turn, buildId) ?? openLine(turn, buildId)
  if (queue.length >= queueLimit) throw new Refusal(CODE.full)
  // The advertisement must match both ways: that source needs one on the turn, and a turn with one
  // can't name another source.
  if (!(type in MaterialSource) || (type === MaterialSource.Ad) !== Boolean(turn.ad)) throw new Refusal(CODE.payment)

  // Worked out once, because the same cost is charged here and recorded in `paid`, which
  // `cancelJob` gives back.
  const cost = jobCost(product, bonus.effects)
  pay(turn, cost, type)
  queue.push({
    productNo,
    status: ProductQueueType.lineup,
    ticket: ++productionOf(turn).lastTicket,
    paid: itemsOf(cost),
    startTime: 0,
    endTime: 0,
    accelerateTime: 0,
    goods: [],
  })
  settle(turn)
  return {}
}

function openLine(player: Player, buildId: number): Line {
  const line = { buildId, queue: [], box: [] }
  linesOf(player).push(line)
  return line
}

/** What diamonds or an advertisement supply goes straight into the job, and never lies in the storehouse. */
function pay({ count, take }: Player, cost: Need[], source: MaterialSource) {
  const materials = cost.filter(({ id }) => id !== GOLD_ITEM_ID)
  const missing = materials.filter(({ id, num }) => count(id) < num)
  const price = (needs: Need[]) => missingGoodsPrice(tables.Item, needs, count)
  // Gold is taken whatever the source is: neither diamonds nor an advertisement stands in for it.
  take(itemsOf(cost.filter(({ id }) => id === GOLD_ITEM_ID)), { orRefuse: CODE.coins })
  // Each missing material is priced alone, so that one without a price can't hide in the sum of
  // the others. It refuses the job even with an advertisement.
  if (missing.some(need => source === MaterialSource.Stock || price([need]) === 0)) throw new Refusal(CODE.materials)
  if (source === MaterialSource.Diamonds) {
    // The price depends on the stock, so it is worked out before the materials below leave the
    // storehouse.
    take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price(missing) }], { orRefuse: CODE.diamonds })
  }
  // Takes what is there and no more. If 10 are needed and 4 are held, 4 are taken and the source
  // has covered the other 6.
  take(materials.map(({ id, num }) => ({ itemNo: id, itemNum: Math.min(num, count(id)) })))
}
