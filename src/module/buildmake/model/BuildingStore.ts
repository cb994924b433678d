/** The part of `buildmakeData` that keeps the buildings that the player has taken off the map, with level and slots. */
import type { Proto } from '../../../../proto/generated/Proto.ts'

type BuildStoreData = Proto.Building.BuildStoreData

export class BuildingStore {
  private readonly stored = new Map<number, BuildStoreData>()

  init() {
    this.stored.clear()
  }

  updateBuildStoreData(list: readonly BuildStoreData[]) {
    for (const record of list) this.stored.set(record.buildId, record)
  }

  removeBuildStoreData(buildId: number) {
    this.stored.delete(buildId)
  }

  getBuildStoreIDs() {
    return [...this.stored.keys()]
  }

  getBuildStoreData(buildId: number) {
    return this.stored.get(buildId)
  }

  isBuildInStore(buildId: number) {
    return this.stored.has(buildId)
  }
}
