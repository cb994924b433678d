/** What the player does with a building's queue and its box. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { DIAMOND_ITEM_ID, EXP_ITEM_ID, GOLD_ITEM_ID, missingGoodsPrice, type Need } from '../../../rules/items.ts'
import { jobCost, MaterialSource, nextSlotCost, offeredProducts, ProductQueueType } from '../../../rules/production.ts'
import { AccelerateType } from '../../../rules/speedUp.ts'
import { tables } from '../../../tables/tables.ts'
import type { Turn } from '../../game/Handlers.ts'
import { freeRoom, itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { paySpeedUp } from '../../game/paySpeedUp.ts'
import { Refusal } from '../../Refusal.ts'
import { findBuilding, isUnderWork, rowOf } from '../building/village.ts'
import { findLine, type Line, linesOf, productionOf } from './lines.ts'
import { settle, unload, workshopOf } from './work.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** The goods of one job: `itemNum` pieces of `itemNo`. */
    productionCollected: { buildId: number; kind: number; productNo: number; itemNo: number; itemNum: number }
    slotUnlocked: { buildId: number; kind: number }
  }
}

/** Puts a product into a building's queue. It is paid now, however long it will wait. */
export function addJob(turn: Turn, { buildId, productNo, type }: Proto.Building.C2G_BuildAddProductToQueue) {
  const { queueLimit } = standingBuilding(turn, buildId)
  const { row, bonus } = workshopOf(turn, { buildId, productNo }, turn.now)
  const product = offeredProducts(tables.Product, row, turn.role.record.level).find(({ id }) => id === productNo)
  if (!product) throw new Refusal('notOffered')
  const { queue } = findLine(turn, buildId) ?? openLine(turn, buildId)
  if (queue.length >= queueLimit) throw new Refusal('queueFull')
  if (!(type in MaterialSource) || (type === MaterialSource.Ad) !== Boolean(turn.ad)) throw new Refusal('payment')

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
  take(itemsOf(cost.filter(({ id }) => id === GOLD_ITEM_ID)), { orRefuse: 'coins' })
  if (missing.some(need => source === MaterialSource.Stock || price([need]) === 0)) throw new Refusal('materials')
  if (source === MaterialSource.Diamonds) {
    take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price(missing) }], { orRefuse: 'diamonds' })
  }
  take(materials.map(({ id, num }) => ({ itemNo: id, itemNum: Math.min(num, count(id)) })))
}

/** Takes a waiting job out of its queue, and gives its cost back. */
export function cancelJob(player: Player, { buildId, slot }: Proto.Building.C2G_BuildCancelProductQueue) {
  standingBuilding(player, buildId)
  const queue = findLine(player, buildId)?.queue ?? []
  const job = queue[slot - 1]
  if (!job) throw new Refusal('emptySlot')
  if (job.status !== ProductQueueType.lineup) throw new Refusal('begun')
  queue.splice(slot - 1, 1)
  player.give(job.paid, { isRefund: true })
  settle(player)
  return {}
}

/** Shortens a building's running job. Time that is left over doesn't pass on to the next. */
export function speedUpJob(player: Turn, request: Proto.Building.C2G_BuildAccelerateProduct) {
  if (!findBuilding(player, request.buildId)) throw new Refusal('noBuilding')
  const line = findLine(player, request.buildId)
  if (!line) throw new Refusal('idle')
  const [job] = line.queue
  if (!job || job.status === ProductQueueType.finish) throw new Refusal('done')
  if (job.status === ProductQueueType.lineup) throw new Refusal('waiting')

  const secondsLeft = job.endTime - player.now
  const gained = paySpeedUp(player, request, { secondsLeft, subtype: AccelerateType.Produce })
  job.endTime -= gained
  job.accelerateTime += gained
  settle(player)
  return {}
}

/** Brings one cell of a building's box to the storehouse, whole or not at all. */
export function collectGoods(player: Player, { buildId, slot }: Proto.Building.C2G_BuildCollectProduct) {
  const row = rowOf(standingBuilding(player, buildId))
  if (slot < 1 || slot > row.product_limit) throw new Refusal('noSlot')
  const line = findLine(player, buildId)
  const lot = line?.box.find(each => each.slot === slot)
  if (!line || !lot) throw new Refusal('emptySlot')
  const { productNo, goods } = lot
  if (goods[0].itemNum > freeRoom(player)) throw new Refusal('storehouseFull')

  const { exp } = tables.Product[productNo]
  line.box.splice(line.box.indexOf(lot), 1)
  unload(line, row)
  player.give([...goods, { itemNo: EXP_ITEM_ID, itemNum: exp }])
  player.emit('productionCollected', { buildId, kind: row.building, productNo, ...goods[0] })
  settle(player)
  return { exp, itemList: goods }
}

/** Sells a building the next slot of its queue. */
export function unlockSlot(player: Player, { buildId }: Proto.Building.C2G_BuildUnlockProductSlot) {
  const building = standingBuilding(player, buildId)
  const row = rowOf(building)
  const cost = nextSlotCost(row, building.queueLimit)
  if (!cost) throw new Refusal('allUnlocked')
  player.take(itemsOf([cost]), { orRefuse: 'slotCoupons' })
  building.queueLimit++
  player.emit('slotUnlocked', { buildId, kind: row.building })
  return { buildData: building }
}

/** The building that a request names, unless it is not on the map or builders are in it. */
function standingBuilding(player: Player, buildId: number) {
  const building = findBuilding(player, buildId)
  if (!building) throw new Refusal('noBuilding')
  if (isUnderWork(player, buildId)) throw new Refusal('underWork')
  return building
}
