/** Asks the server for the building store, and to move buildings between it and the map; finds room for them. */

import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask, hear } from '../../core/ask.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import type { Point } from '../../engine/index.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { type BuildDirection, BuildType } from '../../map/build/buildDefine.ts'
import type { Size } from '../../map/mapDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { DecorationData } from '../decoration/DecorationData.ts'
import { askFirstLoad } from '../main/firstLoads.ts'
import { buildmakeData } from './buildmakeData.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The id of the building that has gone in or come out; 0 if any may have. */
    [EventType.StoreBuildsUpdate]: number
  }
}

class BuildingStoreController {
  init() {
    EventManager.regEvent(EventType.AccessGame, this.onAccessGame, this)
    EventManager.regEvent(EventType.BuildUpgradeFinish, this.onWorkFinished, this)
    hear(SCProtos.BuildStorePutIn, { accepted: reply => this.recvPutIn(reply) })
  }

  reload() {
    this.reqBuildStoreData(() => EventManager.sendEvent(EventType.StoreBuildsUpdate, 0))
  }

  reqBuildStoreData(done?: () => void) {
    askFirstLoad('buildingStore', CSProtos.BuildStoreData, ({ storeList }) => {
      buildmakeData.resetBuildStoreData(storeList)
      done?.()
    })
  }

  /** `done` also runs after a refusal. */
  reqBuildStorePutIn(buildId: number, done?: () => void) {
    const accepted = (reply: Proto.Building.G2C_BuildStorePutIn) => {
      this.recvPutIn(reply)
      done?.()
    }
    ask(CSProtos.BuildStorePutIn, { buildId }, { accepted, refused: () => done?.() })
  }

  reqBuildStoreTakeOut(buildId: number, posX: number, posY: number, direction: BuildDirection, onPlaced?: () => void) {
    const accepted = ({ buildData: build }: Proto.Building.G2C_BuildStoreTakeOut) => {
      if (!build) return
      buildmakeData.removeBuildStoreData(build.buildId)
      buildData.updateBuildData([build])
      buildCtrl.createBuildObject(build.buildId)
      EventManager.sendEvent(EventType.BuildCreate, build.buildId)
      EventManager.sendEvent(EventType.StoreBuildsUpdate, build.buildId)
      onPlaced?.()
    }
    ask(CSProtos.BuildStoreTakeOut, { buildId, posX, posY, direction }, { accepted })
  }

  /** The front tile of the free place nearest to the middle of the view. The footprint may fit there only turned. */
  searchCanBuildPoint(size: Size) {
    const centre = mapMgr.camera.calViewCenterTilePos()
    if (!centre) return undefined
    const { width, height } = mapMgr.grids.MapTileSize
    const ways = [size, { width: size.height, height: size.width }]
    for (const tile of tilesAround(centre, Math.max(centre.x, width - centre.x, centre.y, height - centre.y))) {
      const isFree = tile.x > 0 && tile.y > 0 && mapMgr.grids.isTileBuildable(tile, { width: 1, height: 1 })
      if (isFree && ways.some(way => mapMgr.grids.isTileBuildable(tile, way))) return tile
    }
    return undefined
  }

  private onAccessGame() {
    // Behind the player's record and buildings; those in the store count towards the limits.
    this.reqBuildStoreData(() => buildmakeData.initRedPoint())
  }

  private onWorkFinished({ buildID }: { buildID: number }) {
    const row = buildData.rowOfBuilding(buildID)
    if (!row || !DecorationData.isDecoration(row.building)) return
    buildmakeData.cleanRedPoint(buildmakeData.getBuildmakeIndexByType(BuildType.Decorative))
  }

  private recvPutIn({ storeData }: Proto.Building.G2C_BuildStorePutIn) {
    if (!storeData) return
    buildmakeData.updateBuildStoreData([storeData])
    buildData.removeBuildData(storeData.buildId)
    EventManager.sendEvent(EventType.StoreBuildsUpdate, storeData.buildId)
    buildCtrl.destroyBuildObject(storeData.buildId)
  }
}

/** The tiles around one, in square rings from the inside out. */
export function* tilesAround({ x, y }: Point, rings: number): Generator<Point> {
  for (let far = 0; far < rings; far++) {
    const near = -far - 1
    for (let step = far - 1; step >= near; step--) yield { x: x + far, y: y + step }
    for (let step = far - 1; step >= near; step--) yield { x: x + step, y: y + near }
    for (let step = -far; step <= far; step++) yield { x: x + near, y: y + step }
    for (let step = -far; step <= far; step++) yield { x: x + step, y: y + far }
  }
}

export const buildmakeCtrl = new BuildingStoreController()
