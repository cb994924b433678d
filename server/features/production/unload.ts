/** Moves a finished job from the head of its queue into the lowest free cell of the box, if there is one. */
import { ProductQueueType } from '../../../rules/production.ts'
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import type { Line } from './linesOf.ts'

export function unload({ queue, box }: Line, row: BuildingRow) {
  if (queue[0]?.status !== ProductQueueType.finish || box.length >= row.product_limit) return
  const { productNo, goods } = queue.shift()!
  let slot = 1
  while (box[slot - 1]?.slot === slot) slot++
  box.splice(slot - 1, 0, { slot, productNo, goods })
}
