/** The part of `areaCtrl` that keeps one object on the map for each area of the shown village that is not free. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import type { Node } from '../../../engine/index.ts'
import { ObjectRegistry } from '../../ObjectRegistry.ts'
import { areaData } from '../areaData.ts'

/** What the registry and its users need of an area on the map. */
export interface ShownArea {
  readonly areaID: number
  /** Its sign or its progress bar. */
  readonly node?: Node | null
  getAreaDataByID(areaId: number): Proto.Game.AreaData | undefined
  canUnlock(): boolean
  updateAreaState(): void
  /** Also frees its tiles. */
  destroy(): void
}

export interface AreaObjectSource {
  make(areaId: number, isSelf: boolean): ShownArea
  visitedFreeIds(): number[]
  /** Frees the tiles of these areas, and turns the camera to the first. */
  showFree(areaIds: number[]): void
}

export class AreaRegistry {
  /** Set by whoever draws the village. Without it, only the records are kept. */
  objectSource?: AreaObjectSource
  private readonly objects = new ObjectRegistry<ShownArea>()

  init() {
    this.objects.reset()
  }

  get isVisiting() {
    return this.objects.village === 'visited'
  }

  initAreas(isSelf: boolean) {
    this.objects.reset(isSelf ? 'own' : 'visited')
    const source = this.objectSource
    if (!source) return
    const free = isSelf ? areaData.getFreeAreaIdList() : source.visitedFreeIds()
    for (const { id } of Object.values(areaData.getInitAreaConf() ?? {})) {
      if (!free.includes(id)) this.objects.add(id, source.make(id, isSelf))
    }
    source.showFree(free)
  }

  destroyAllAreaObjects() {
    this.objects.destroyAll()
  }

  getAreaObjectByID(areaId: number) {
    return this.objects.get(areaId)
  }

  getAllAreaObjects() {
    return this.objects.all()
  }

  /** For the guide: "12" is the widget of area 12. */
  searchAreaUIObject(text: string) {
    if (!/^\d[^:]*$/.test(text)) return undefined
    return this.objects.get(Number.parseInt(text, 10))?.node?.getChildByName('ui')
  }

  protected refreshObjects(areaIds: readonly number[]) {
    for (const areaId of areaIds) this.objects.get(areaId)?.updateAreaState()
  }

  /** All other objects are refreshed, because the neighbours of these areas can be reclaimed now. */
  protected openAreas(areaIds: readonly number[]) {
    if (this.objects.village !== 'own') return
    for (const areaId of this.objects.ids()) {
      if (areaIds.includes(areaId)) this.objects.destroy(areaId)
      else this.refreshObjects([areaId])
    }
  }
}
