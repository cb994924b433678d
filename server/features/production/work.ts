/** How production goes on by itself: free workers begin the waiting jobs, and finished goods go into the boxes. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { effectSum, SkillEffect } from '../../../rules/card.ts'
import { jobOutput, jobSeconds, ProductQueueType } from '../../../rules/production.ts'
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { buildingsOf, findBuilding, freeWorkers, occupyWorkers, rowOf, timeCutOf } from '../building/village.ts'
import { cardBonus, cardInBuilding } from '../card/cards.ts'
import { gainCardExp } from '../card/experience.ts'
import { type Line, linesOf, productionOf, queueList } from './lines.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** When workers begin, not when the job is queued: until then it can be cancelled at no cost. */
    productionStarted: { buildId: number; kind: number; productNo: number }
  }
}

/** Ends every change of a queue or a box: what can go on does, and the player gets the new state. */
export function settle(player: Player) {
  const production = productionOf(player)
  production.lines = production.lines.filter(({ queue, box }) => queue.length + box.length > 0)
  runJobs(player, player.now)
  // A lucky job ends as it starts.
  if (startJobs(player, player.now)) runJobs(player, player.now)
  player.push(SCProtos.BuildGetProductQueue, queueList(player))
}

const endOf = ({ queue: [job] }: Line) => (job?.status === ProductQueueType.producing ? job.endTime : Infinity)
const nextEnd = (lines: Line[]) => lines.reduce((first, line) => Math.min(first, endOf(line)), Infinity)

/** Whether any job has ended. */
export function runJobs(player: Player, until: number): boolean {
  const lines = linesOf(player)
  let hasEnded = false
  for (let at = nextEnd(lines); at <= until; at = nextEnd(lines)) {
    for (const line of lines) if (endOf(line) === at) end(player, line, at)
    startJobs(player, at)
    hasEnded = true
  }
  return hasEnded
}

function end(player: Player, line: Line, at: number) {
  const [job] = line.queue
  const product = tables.Product[job.productNo]
  const { row, card, bonus } = workshopOf(player, { buildId: line.buildId, productNo: job.productNo }, at)
  job.status = ProductQueueType.finish
  job.goods = jobOutput(product, row, bonus)
  unload(line, row)
  // Not by `releaseWorkers`: its happening would start the waiting jobs now, and not at the moment of this end.
  player.role.record.curHuman -= product.human
  gainCardExp(player, card, { exp: product.card_exp, at: 'building', buildNo: row.id })
}

/** Whether any has started. */
export function startJobs(player: Player, at: number): boolean {
  const waiting = linesOf(player).filter(({ queue }) => queue[0]?.status === ProductQueueType.lineup)
  let hasStarted = false
  for (const line of waiting.sort((a, b) => a.queue[0].ticket - b.queue[0].ticket)) {
    if (tables.Product[line.queue[0].productNo].human > freeWorkers(player)) continue
    start(player, line, at)
    hasStarted = true
  }
  return hasStarted
}

function start(player: Player, { buildId, queue: [job] }: Line, at: number) {
  const { productNo } = job
  const product = tables.Product[productNo]
  const { row, bonus } = workshopOf(player, { buildId, productNo }, at)
  const seconds = jobSeconds(product, {
    row,
    villageRows: buildingsOf(player).map(rowOf),
    timeCut: timeCutOf(player),
    cardEffects: bonus.effects,
  })
  const luck = effectSum(bonus.effects, SkillEffect.FinishAtOnce)
  const isLucky = luck > 0 && player.dice.between(1, 10000) <= luck

  occupyWorkers(player, product.human)
  job.status = ProductQueueType.producing
  job.startTime = at
  job.endTime = isLucky ? at : at + seconds
  player.emit('productionStarted', { buildId, kind: row.building, productNo })
}

/** Moves a finished job from the head of its queue into the lowest free cell of the box, if there is one. */
export function unload({ queue, box }: Line, row: BuildingRow) {
  if (queue[0]?.status !== ProductQueueType.finish || box.length >= row.product_limit) return
  const { productNo, goods } = queue.shift()!
  let slot = 1
  while (box[slot - 1]?.slot === slot) slot++
  box.splice(slot - 1, 0, { slot, productNo, goods })
}

/** A building as the place where a product is made at some moment: its row, its card, and what that card brings. */
export function workshopOf(player: Player, { buildId, productNo }: { buildId: number; productNo: number }, at: number) {
  const row = rowOf(findBuilding(player, buildId)!)
  const card = cardInBuilding(player, buildId, at)
  return { row, card, bonus: cardBonus(player, card, { kind: row.building, productNo }) }
}
