/** Asks the server for the player's land and to reclaim more of it, and follows its answers. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { UseType } from '../../../rules/speedUp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { mainCtrl } from '../../module/main/mainCtrl.ts'
import { tellSpeedUp } from '../tellSpeedUp.ts'
import { areaData } from './areaData.ts'
import { AreaRegistry } from './ctrl/AreaRegistry.ts'

class AreaController extends AreaRegistry {
  override init() {
    super.init()
    NetManger.addMsgListener(SCProtos.UpdateAreaList, this.recvUpdate, this)
    NetManger.addMsgListener(SCProtos.UnlockAreaAccelerate, this.recvAccelerate, this)
    EventManager.regEvent(EventType.ReconnectLogin, this.askAgain, this)
  }

  /** One of the first loads. */
  requestAreaList() {
    NetManger.send(CSProtos.AreaList, {}, this.recvList, this, () => mainCtrl.failFirstLoad())
  }

  /** Its record comes as a push, ahead of the reply; likewise for the next two. */
  requestUnlockArea(areaId: number) {
    NetManger.send(CSProtos.UnlockArea, { areaId }, () => this.refreshObjects([areaId]))
  }

  requestUnlockAreaFinish(areaId: number) {
    NetManger.send(CSProtos.UnlockAreaFinish, { areaId }, ({ errorCode }) => {
      if (!errorCode) this.openAreas([areaId])
    })
  }

  requestUnlockAreaAccelerate(areaId: number, type: UseType, itemList: readonly Proto.Common.Item[] = []) {
    NetManger.send(CSProtos.UnlockAreaAccelerate, { areaId, type, itemList }, this.recvAccelerate, this)
  }

  /** An area may have been begun or finished while the reply was lost with the connection. */
  private askAgain() {
    NetManger.send(CSProtos.AreaList, {}, ({ errorCode, areaDataList }) => {
      if (errorCode) return
      areaData.resetAreaDataList(areaDataList)
      this.openAreas(areaData.getFreeAreaIdList())
    })
  }

  private recvList({ errorCode, areaDataList }: Proto.Game.G2C_AreaList) {
    if (errorCode) mainCtrl.failFirstLoad()
    else areaData.resetAreaDataList(areaDataList)
    EventManager.sendEvent(EventType.GameDataLoadFinish)
    this.refreshObjects(areaDataList.map(area => area.areaId))
  }

  private recvUpdate({ areaDataList }: Proto.Game.G2C_UpdateAreaList) {
    areaData.updateAreaDataList(areaDataList)
    this.refreshObjects(areaDataList.map(area => area.areaId))
  }

  private recvAccelerate({ errorCode }: Proto.Game.G2C_UnlockAreaAccelerate) {
    if (errorCode) return tellSpeedUp(false)
    this.refreshObjects(areaData.getLockAreaIdList())
    EventManager.sendEvent(EventType.AreaAccelerate)
    tellSpeedUp(true)
  }
}

export const areaCtrl = new AreaController()
