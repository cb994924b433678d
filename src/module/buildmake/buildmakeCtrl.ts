/** Asks the server for the building store, and to move buildings between it and the map. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import type { BuildDirection } from '../../map/build/buildDefine.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { buildmakeData } from './buildmakeData.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The id of the building that has gone in or come out. */
    [EventType.StoreBuildsUpdate]: number
  }
}

class BuildingStoreController {
  init() {
    EventManager.regEvent(EventType.AccessGame, this.onAccessGame, this)
    EventManager.regEvent(EventType.ReconnectLogin, () => this.reqBuildStoreData(), this)
    NetManger.addMsgListener(SCProtos.BuildStorePutIn, this.recvPutIn, this)
  }

  reqBuildStoreData(done?: () => void) {
    const onReply = ({ errorCode, storeList }: Proto.Building.G2C_BuildStoreData) => {
      if (errorCode) mainCtrl.failFirstLoad()
      else forgetPlaced()
      buildmakeData.updateBuildStoreData(storeList)
      done?.()
    }
    NetManger.send(CSProtos.BuildStoreData, {}, onReply, () => mainCtrl.failFirstLoad())
  }

  /** `done` also runs after a refusal. */
  reqBuildStorePutIn(buildId: number, done?: () => void) {
    NetManger.send(CSProtos.BuildStorePutIn, { buildId }, reply => {
      this.recvPutIn(reply)
      done?.()
    })
  }

  reqBuildStoreTakeOut(buildId: number, posX: number, posY: number, direction: BuildDirection, onPlaced?: () => void) {
    NetManger.send(
      CSProtos.BuildStoreTakeOut,
      { buildId, posX, posY, direction },
      ({ errorCode, buildData: build }) => {
        if (errorCode || !build) return
        buildmakeData.removeBuildStoreData(build.buildId)
        buildData.updateBuildData([build])
        buildCtrl.createBuildObject(build.buildId)
        EventManager.sendEvent(EventType.BuildCreate, build.buildId)
        EventManager.sendEvent(EventType.StoreBuildsUpdate, build.buildId)
        onPlaced?.()
      },
    )
  }

  private onAccessGame() {
    this.reqBuildStoreData(() => EventManager.sendEvent(EventType.GameDataLoadFinish))
  }

  private recvPutIn({ errorCode, storeData }: Proto.Building.G2C_BuildStorePutIn) {
    if (errorCode || !storeData) return
    buildmakeData.updateBuildStoreData([storeData])
    buildData.removeBuildData(storeData.buildId)
    EventManager.sendEvent(EventType.StoreBuildsUpdate, storeData.buildId)
    buildCtrl.destroyBuildObject(storeData.buildId)
  }
}

/** A building may have been taken out while the reply was lost with the connection. */
function forgetPlaced() {
  for (const buildId of buildData.getBuildList()) buildmakeData.removeBuildStoreData(buildId)
}

export const buildmakeCtrl = new BuildingStoreController()
