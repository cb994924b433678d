/** The part of `buildData` that keeps the buildings on the map, the work on them, and how often each row was built. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { ProductionRecords } from './ProductionRecords.ts'

type BuildData = Proto.Building.BuildData
type BuildQueueData = Proto.Building.BuildQueueData
type BuildTimes = Proto.Building.BuildTimes

export class BuildRecords extends ProductionRecords {
  protected readonly builds = new Map<number, BuildData>()
  private readonly buildQueues = new Map<number, BuildQueueData>()
  /**
   * Keyed by `buildNo`, a row, unlike the two maps above, which go by `buildId`.
   */
  private readonly buildTimes = new Map<number, BuildTimes>()

  override init() {
    super.init()
    this.builds.clear()
    this.buildQueues.clear()
    this.buildTimes.clear()
  }

  /**
   * Replaces the buildings only. Work and counts stay as they are until their own resets.
   */
  resetBuildData(list: readonly BuildData[]) {
    this.builds.clear()
    this.updateBuildData(list)
  }

  updateBuildData(list: readonly BuildData[]) {
    // The new record replaces the old one whole, nothing is merged. A known building keeps its
    // place in the map's order, which decides what counts as the first of a kind.
    for (const build of list) this.builds.set(build.buildId, build)
  }

  removeBuildData(buildId: number) {
    this.builds.delete(buildId)
    // Otherwise `getBuildQueue` would still report work for a building that is gone.
    this.removeBuildQueue(buildId)
  }

  getBuildList() {
    // A copy, so a caller may add or remove records while going through it.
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
    // One piece of work per building: a later entry for the same id takes the place of the
    // earlier.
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
    // The record carries the total, so it is stored and not added up.
    this.buildTimes.set(record.buildNo, record)
  }

  getBuildTimes(buildNo: number) {
    // A row without a record counts as never built, which gives the cost for the first one.
    return this.buildTimes.get(buildNo)?.times ?? 0
  }
}
