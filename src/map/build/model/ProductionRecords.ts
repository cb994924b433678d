/** The part of `buildData` that keeps the production queues and the goods that wait to be collected. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { ProductQueueType } from '../buildDefine.ts'

type ProductQueueData = Proto.Building.ProductQueueData
type FinishProductData = Proto.Building.FinishProductData

export class ProductionRecords {
  private productQueues = new Map<number, ProductQueueData[]>()
  private finishProducts = new Map<number, FinishProductData[]>()
  /** The queues before their last update, to tell which have changed. */
  private oldProductQueues = new Map<number, ProductQueueData[]>()

  init() {
    this.productQueues.clear()
    this.finishProducts.clear()
    this.oldProductQueues.clear()
  }

  resetProductQueue(list: readonly ProductQueueData[]) {
    this.productQueues = byBuilding(list)
  }

  resetFinishProduct(list: readonly FinishProductData[]) {
    this.finishProducts = byBuilding(list)
  }

  setOldBuildQueueMap(list: readonly ProductQueueData[]) {
    this.oldProductQueues = byBuilding(list)
  }

  /** Replaces the goods of one building. An empty list names none, and changes nothing. */
  sortFinishProduct(list: FinishProductData[]) {
    if (list.length > 0) this.finishProducts.set(list[0].buildId, list)
  }

  getProductQueue(buildId: number) {
    return this.productQueues.get(buildId)
  }

  getProductQueueCount(buildId: number) {
    return this.getProductQueue(buildId)?.length ?? 0
  }

  /** The running job, which need not be the head of the queue. */
  getInProductionData(buildId: number) {
    return this.getProductQueue(buildId)?.find(job => job.status === ProductQueueType.producing)
  }

  getProductingBuildIDs() {
    return [...this.productQueues.keys()]
  }

  getProductingList() {
    return [...this.productQueues.values()].flat()
  }

  getOldProductingBuildIDs() {
    return [...this.oldProductQueues.keys()]
  }

  getOldProductQueue(buildId: number) {
    return this.oldProductQueues.get(buildId)
  }

  getFinishProduct(buildId: number) {
    return this.finishProducts.get(buildId)
  }

  /** The lists are shared with the copy. */
  copyFinishProductMap() {
    return new Map(this.finishProducts)
  }
}

function byBuilding<Entry extends { buildId: number }>(list: readonly Entry[]) {
  const groups = new Map<number, Entry[]>()
  for (const entry of list) {
    const group = groups.get(entry.buildId)
    if (group) group.push(entry)
    else groups.set(entry.buildId, [entry])
  }
  return groups
}
