/** The buildings of one village as the server last sent them: the work on them, their production and their goods. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ProductQueueType } from './buildDefine.ts'

type BuildData = Proto.Building.BuildData
type BuildQueueData = Proto.Building.BuildQueueData
type BuildTimes = Proto.Building.BuildTimes
type ProductQueueData = Proto.Building.ProductQueueData
type FinishProductData = Proto.Building.FinishProductData

export class BuildRecords {
  protected readonly builds = new Map<number, BuildData>()
  private readonly buildQueues = new Map<number, BuildQueueData>()
  private readonly buildTimes = new Map<number, BuildTimes>()
  private productQueues = new Map<number, ProductQueueData[]>()
  private finishProducts = new Map<number, FinishProductData[]>()
  /** The queues before their last update, to tell which have changed. */
  private oldProductQueues = new Map<number, ProductQueueData[]>()

  init() {
    const { builds, buildQueues, buildTimes, productQueues, finishProducts, oldProductQueues } = this
    for (const kept of [builds, buildQueues, buildTimes, productQueues, finishProducts, oldProductQueues]) kept.clear()
  }

  resetBuildData(list: readonly BuildData[]) {
    this.builds.clear()
    this.updateBuildData(list)
  }

  updateBuildData(list: readonly BuildData[]) {
    for (const build of list) this.builds.set(build.buildId, build)
  }

  removeBuildData(buildId: number) {
    this.builds.delete(buildId)
    this.removeBuildQueue(buildId)
  }

  getBuildList() {
    return [...this.builds.keys()]
  }

  getBuildData(buildId: number) {
    return this.builds.get(buildId)
  }

  resetBuildQueue(list: readonly BuildQueueData[]) {
    this.buildQueues.clear()
    this.updateBuildQueue(list)
  }

  updateBuildQueue(list: readonly BuildQueueData[]) {
    for (const queue of list) this.buildQueues.set(queue.buildId, queue)
  }

  removeBuildQueue(buildId: number) {
    this.buildQueues.delete(buildId)
  }

  getBuildQueue(buildId: number) {
    return this.buildQueues.get(buildId)
  }

  resetBuildTimes(list: readonly BuildTimes[]) {
    this.buildTimes.clear()
    for (const record of list) this.updateBuildTimes(record)
  }

  updateBuildTimes(record: BuildTimes) {
    this.buildTimes.set(record.buildNo, record)
  }

  /** How often work towards this row was begun. */
  getBuildTimes(buildNo: number) {
    return this.buildTimes.get(buildNo)?.times ?? 0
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

  /** Whether it is worked on, produces or holds goods. */
  isBuildingBusy(buildId: number) {
    return !!(
      this.getBuildQueue(buildId) ||
      this.getProductQueueCount(buildId) ||
      this.getFinishProduct(buildId)?.length
    )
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
