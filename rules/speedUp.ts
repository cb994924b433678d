/** Speeding up work: its kinds, its means, and its price. */
import type { ItemRow, Tables } from '../tables/generated/Tables.ts'
import { AdType } from './AdType.ts'
import { BuildQueueType } from './building.ts'

/** What is sped up. The first five are also the `subtype` of the items that do it. */
export enum AccelerateType {
  /** Of items only: they serve every target. */
  Common = 1,
  /** Also the reclaiming of an area. */
  Building = 2,
  Produce = 3,
  Truck = 4,
  Train = 5,
  /** For the guide only, like `None`. */
  Area = 6,
  None = 7,
}

/** How a speed-up is paid: the `type` of its request. */
export enum UseType {
  Item = 1,
  AD = 2,
  Diamond = 3,
}

/** The kind of advertisement that speeds up the work on a building: new buildings have a daily limit of their own. */
export const adTypeOfWork = (queueType?: BuildQueueType) =>
  queueType === BuildQueueType.Building ? AdType.BuildAcc : AdType.BuildUpAcc

const USABLE = 2
const SAVES_TIME = 1

/** The seconds that one piece of an item takes off a target; 0 if it cannot be used there. */
export function secondsSaved(item: ItemRow | undefined, target: AccelerateType): number {
  if (item?.type !== USABLE || (item.subtype !== target && item.subtype !== AccelerateType.Common)) return 0
  const [effect] = item.effect
  return effect?.type === SAVES_TIME ? effect.param1 : 0
}

/** The diamonds that finish a job at once, by the seconds that it still needs; 0 outside the table. */
export function speedUpPrice(accelerate: Tables['Accelerate'], seconds: number) {
  const row = Object.values(accelerate).find(({ start, finish }) => start < seconds && seconds <= finish)
  return row ? row.param + Math.ceil((seconds - row.start) / row.time) * row.cost : 0
}

/** The seconds that a job takes from beginning to end, with those that were sped up. */
export const jobLength = (job: { startTime: number; endTime: number; accelerateTime: number }) =>
  job.endTime - job.startTime + job.accelerateTime
