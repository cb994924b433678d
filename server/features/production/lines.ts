/** The stored state of production: a line for each building that has jobs or goods, and for no other. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { ProductQueueType } from '../../../rules/production.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'

export interface Line {
  buildId: number
  /** All but the first job wait. */
  queue: Job[]
  /** By slot. */
  box: Lot[]
}

interface Job {
  productNo: number
  status: ProductQueueType
  /** Rises through the village: the job that was ordered first gets free workers first. */
  ticket: number
  /** What cancelling gives back. */
  paid: Proto.Common.Item[]
  /** All three are 0 while it waits. */
  startTime: number
  endTime: number
  accelerateTime: number
  /** Known once it has ended: the product first, then what a card has found. */
  goods: Proto.Common.Item[]
}

/** The goods of one job in a cell of the box. */
interface Lot extends Pick<Job, 'productNo' | 'goods'> {
  slot: number
}

export const productionOf = rolePart('production', () => ({ lines: [] as Line[], lastTicket: 0 }))

export const linesOf = (player: Player) => productionOf(player).lines

export const findLine = (player: Player, buildId: number) => linesOf(player).find(line => line.buildId === buildId)

/** It has jobs, or goods that wait to be collected. */
export const isProducing = (player: Player, buildId: number) => findLine(player, buildId) !== undefined

/** Running, waiting or stuck; goods in the box don't count. */
export const hasJobs = (player: Player, buildId: number) => Boolean(findLine(player, buildId)?.queue.length)

/** The village's production as the client gets it. */
export function queueList(player: Player) {
  const lines = linesOf(player)
  return { productQueueList: lines.flatMap(jobsOf), finishProductList: lines.flatMap(finishedGoodsOf) }
}

function jobsOf({ buildId, queue }: Line) {
  return queue.map(({ productNo, status, startTime, endTime, accelerateTime }) => ({
    buildId,
    productNo,
    status,
    startTime,
    endTime,
    accelerateTime,
  }))
}

export function finishedGoodsOf({ buildId, box }: Line) {
  return box.map(({ slot, goods: [made] }) => ({ buildId, slot, productNo: made.itemNo, productNum: made.itemNum }))
}
