/** Asks the server to reclaim land, follows its answers, and keeps an object on the map for each area that is not free. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { UseType } from '../../../rules/speedUp.ts'
import { ask, hear } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import type { Node } from '../../engine/index.ts'
import { toast } from '../../module/common/toast.ts'
import { askFirstLoad } from '../../module/main/firstLoads.ts'
import { ObjectRegistry } from '../ObjectRegistry.ts'
import { areaData } from './areaData.ts'

/** What the controller and its users need of an area on the map. */
export interface ShownArea {
  readonly areaID: number
  /** Its sign or its progress bar. */
  readonly node?: Node | null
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

class AreaController {
  /** Set by `initArea`: the objects import this controller, so it doesn't import them. */
  objectSource?: AreaObjectSource
  private readonly objects = new ObjectRegistry<ShownArea>()
  private readonly speedUp = {
    accepted: () => {
      this.refreshObjects(areaData.getLockAreaIdList())
      EventManager.sendEvent(EventType.AreaAccelerate)
      toast(CommonText.Tips.accelerationSucces)
    },
    refused: () => toast(CommonText.Tips.accelerationFail),
  }

  init() {
    this.objects.reset()
    NetManger.addMsgListener(SCProtos.UpdateAreaList, this.recvUpdate, this)
    hear(SCProtos.UnlockAreaAccelerate, this.speedUp)
  }

  requestAreaList() {
    askFirstLoad('areas', CSProtos.AreaList, ({ areaDataList }) => {
      areaData.resetAreaDataList(areaDataList)
      this.refreshObjects(areaDataList.map(area => area.areaId))
    })
  }

  /** An area may have been begun or finished while the reply was lost with the connection. */
  reload() {
    const accepted = ({ areaDataList }: Proto.Game.G2C_AreaList) => {
      areaData.resetAreaDataList(areaDataList)
      this.openAreas(areaData.getFreeAreaIdList())
    }
    ask(CSProtos.AreaList, {}, { accepted })
  }

  /** Its record comes as a push, ahead of the reply; likewise for the next two. */
  requestUnlockArea(areaId: number) {
    ask(CSProtos.UnlockArea, { areaId }, { accepted: () => this.refreshObjects([areaId]) })
  }

  requestUnlockAreaFinish(areaId: number) {
    ask(CSProtos.UnlockAreaFinish, { areaId }, { accepted: () => this.openAreas([areaId]) })
  }

  requestUnlockAreaAccelerate(areaId: number, type: UseType, itemList: readonly Proto.Common.Item[] = []) {
    ask(CSProtos.UnlockAreaAccelerate, { areaId, type, itemList }, this.speedUp)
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

  /** The areas that can be reclaimed now, in the order in which they are offered. */
  offeredAreas() {
    const sortOf = (areaId: number) => areaData.getInitAreaConf(areaId)?.sort ?? 0
    return areaData
      .getLockAreaIdList()
      .filter(areaId => this.objects.get(areaId)?.canUnlock())
      .sort((a, b) => sortOf(a) - sortOf(b) || a - b)
  }

  /** For the guide: "12" is the widget of area 12. */
  searchAreaUIObject(text: string) {
    if (!/^\d[^:]*$/.test(text)) return undefined
    return this.objects.get(Number.parseInt(text, 10))?.node?.getChildByName('ui')
  }

  private refreshObjects(areaIds: readonly number[]) {
    for (const areaId of areaIds) this.objects.get(areaId)?.updateAreaState()
  }

  /** All other objects are refreshed, because the neighbours of these areas can be reclaimed now. */
  private openAreas(areaIds: readonly number[]) {
    if (this.objects.village !== 'own') return
    for (const areaId of this.objects.ids()) {
      if (areaIds.includes(areaId)) this.objects.destroy(areaId)
      else this.refreshObjects([areaId])
    }
  }

  private recvUpdate({ areaDataList }: Proto.Game.G2C_UpdateAreaList) {
    areaData.updateAreaDataList(areaDataList)
    this.refreshObjects(areaDataList.map(area => area.areaId))
  }
}

export const areaCtrl = new AreaController()
