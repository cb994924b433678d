/** The part of `buildCtrl` that keeps one object on the map for each building of the village that is shown. */
import { ObjectRegistry } from '../../ObjectRegistry.ts'
import type { BuildObject } from '../BuildObject.ts'
import { buildData } from '../buildData.ts'
import { BuildState } from '../buildDefine.ts'
import { FruitTreePools } from './FruitTreePools.ts'

interface BuildObjectSource {
  make(buildId: number, isSelf: boolean): BuildObject | undefined
  visitedIds(): number[]
}

export class BuildRegistry extends FruitTreePools {
  /** Set by `initBuild`: the objects import this controller, so it doesn't import them. */
  objectSource?: BuildObjectSource
  private readonly objects = new ObjectRegistry<BuildObject>()

  /** The map has destroyed the objects before. */
  init() {
    this.objects.reset()
  }

  initBuilds(isSelf: boolean) {
    this.objects.reset(isSelf ? 'own' : 'visited')
    const ids = isSelf ? buildData.getBuildList() : (this.objectSource?.visitedIds() ?? [])
    for (const buildId of ids) this.objects.add(buildId, this.objectSource?.make(buildId, isSelf))
  }

  /** In place of the one that it has. Only at home: coming home makes all objects anew. */
  createBuildObject(buildId: number) {
    if (this.objects.village !== 'own') return
    this.objects.destroy(buildId)
    this.objects.add(buildId, this.objectSource?.make(buildId, true))
  }

  destroyBuildObject(buildId: number) {
    if (this.objects.village === 'own') this.objects.destroy(buildId)
  }

  destroyAllBuildObjects() {
    this.objects.destroyAll()
  }

  getBuildObject(buildId: number) {
    return this.objects.get(buildId)
  }

  getAllBuildObjects() {
    return this.objects.all()
  }

  updateBuildObject(buildId: number) {
    this.objects.get(buildId)?.updateState()
  }

  updateBuildObjectsState() {
    for (const object of this.objects.all()) object.updateState()
  }

  /** A request may have been carried out while its reply was lost with the connection. */
  matchObjectsToRecords() {
    for (const buildId of this.objects.ids()) if (!buildData.getBuildData(buildId)) this.destroyBuildObject(buildId)
    for (const buildId of buildData.getBuildList()) if (!this.standsInPlace(buildId)) this.createBuildObject(buildId)
  }

  /** For the guide: "12" is the object of building 12, and "12:ui" its widget. */
  searchBuildObject(text: string) {
    const [id, part, ...rest] = text.split(':')
    const buildId = Number.parseInt(id, 10)
    const object = buildId ? this.objects.get(buildId) : undefined
    if (part === undefined) return object
    return part.toLowerCase() === 'ui' && rest.length === 0 ? object?.uiNode?.getChildByName('ui') : undefined
  }

  private standsInPlace(buildId: number) {
    const object = this.objects.get(buildId)
    const { posX, posY, direction } = buildData.getBuildData(buildId)!
    // One that the player has picked up takes its place from the record when it is put down.
    if (object?.BuildState === BuildState.layouting) return true
    return object?.tileX === posX && object.tileY === posY && object.dir === direction
  }
}
