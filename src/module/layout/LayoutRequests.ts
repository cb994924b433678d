/** What the layout editor asks of the server: one thing at a time, and only what it sees no objection to. */

import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { MapMode } from '../../map/mapDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import type { BuildInitInfo } from '../../map/mgr/MapModes.ts'
import { placementFits } from '../../map/ui/layout/placementFits.ts'
import { buildmakeCtrl } from '../buildmake/buildmakeCtrl.ts'
import { buildmakeData } from '../buildmake/buildmakeData.ts'
import { mayBuild } from '../buildmake/mayBuild.ts'
import { CardData } from '../card/CardData.ts'
import { GuideCtrl } from '../guide/GuideCtrl.ts'
import { GuideData } from '../guide/GuideData.ts'
import { affordsBuilding } from './affordsBuilding.ts'

/** The building under the preview. A new one has the id 0. */
export interface InHand {
  buildId: number
  row: BuildingRow
  placement?: BuildInitInfo
}

export class LayoutRequests {
  /** A reply can be lost, so the wait for it has an end. */
  private awaited?: { replyId: number; until: number }

  /** `putDown` takes the preview away, if it still shows that building. */
  constructor(private readonly putDown: (buildId: number) => void) {}

  onReply(id: number) {
    if (id === this.awaited?.replyId) this.awaited = undefined
  }

  create({ row, placement }: InHand) {
    if (mapMgr.MapMode !== MapMode.buildLayout || !fits(placement) || !affordsBuilding(row) || !mayBuild(row)) return
    buildCtrl.reqBuildCreate(row.id, placement.tileX, placement.tileY, placement.dir)
    if (!GuideData.guideFinish) GuideCtrl.nextStep()
    mapMgr.MapMode = MapMode.normal
  }

  move({ buildId, placement }: InHand) {
    if (!buildId || !fits(placement) || !this.begin(SCProtos.BuildChangeLayout)) return
    buildCtrl.reqChangeBuildLayout(buildId, placement.tileX, placement.tileY, placement.dir, () => {
      this.putDown(buildId)
      // If the player let go of it before the reply, it has gone back to its former place.
      buildCtrl.matchObjectsToRecords()
    })
  }

  store({ buildId, row }: InHand) {
    if (!buildId) return
    if (CardData.getCardByBuildId(buildId)) return toast(CommonText.Tips.buildHaveCard.format(row.name))
    if (this.begin(SCProtos.BuildStorePutIn)) buildmakeCtrl.reqBuildStorePutIn(buildId, () => this.putDown(buildId))
  }

  takeOut({ buildId, row, placement }: InHand) {
    if (!buildmakeData.isBuildInStore(buildId) || !fits(placement) || !this.begin(SCProtos.BuildStoreTakeOut)) return
    buildmakeCtrl.reqBuildStoreTakeOut(buildId, placement.tileX, placement.tileY, placement.dir, () => {
      this.putDown(buildId)
      if (!mapMgr.layoutPreview) EventManager.sendEvent(EventType.TakeOutNextStoreBuild, row.building)
    })
  }

  private begin(replyId: number) {
    if (this.awaited && Date.now() < this.awaited.until) return false
    this.awaited = { replyId, until: Date.now() + NetManger.RECEIVE_MESSAGE_TIME * 1000 }
    return true
  }
}

function fits(placement?: BuildInitInfo): placement is BuildInitInfo {
  if (placementFits(placement)) return true
  toast(CommonText.Tips.unableMakeBuilding)
  return false
}

const toast = (msg: string) => EventManager.sendEvent(EventType.AddTipsMsg, { msg })
