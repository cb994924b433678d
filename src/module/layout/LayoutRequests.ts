/** What the layout editor asks of the server: only what it sees no objection to. */
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { MapMode } from '../../map/mapDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import type { BuildInitInfo } from '../../map/mgr/MapModes.ts'
import { placementFits } from '../../map/ui/LayoutUI.ts'
import { buildmakeCtrl } from '../buildmake/buildmakeCtrl.ts'
import { buildmakeData } from '../buildmake/buildmakeData.ts'
import { mayBuild } from '../buildmake/placing.ts'
import { CardData } from '../card/CardData.ts'
import { toast } from '../common/toast.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'

/** The building under the preview. A new one has the id 0. */
export interface InHand {
  buildId: number
  row: BuildingRow
  placement?: BuildInitInfo
}

export class LayoutRequests {
  /** `putDown` takes the preview away, if it still shows that building. */
  constructor(private readonly putDown: (buildId: number) => void) {}

  create({ row, placement }: InHand) {
    if (mapMgr.modes.MapMode !== MapMode.buildLayout || !fits(placement) || !affordsBuilding(row) || !mayBuild(row))
      return
    buildCtrl.reqBuildCreate(row.id, placement.tileX, placement.tileY, placement.dir)
    mapMgr.modes.MapMode = MapMode.normal
  }

  move({ buildId, placement }: InHand) {
    if (!buildId || !fits(placement)) return
    buildCtrl.reqChangeBuildLayout(buildId, placement.tileX, placement.tileY, placement.dir, () => {
      this.putDown(buildId)
      // If the player let go of it before the reply, it has gone back to its former place.
      buildCtrl.matchObjectsToRecords()
    })
  }

  store({ buildId, row }: InHand) {
    if (!buildId) return
    if (CardData.getCardByBuildId(buildId)) return toast(CommonText.Tips.buildHaveCard.format(row.name))
    buildmakeCtrl.reqBuildStorePutIn(buildId, () => this.putDown(buildId))
  }

  takeOut({ buildId, row, placement }: InHand) {
    if (!buildmakeData.isBuildInStore(buildId) || !fits(placement)) return
    buildmakeCtrl.reqBuildStoreTakeOut(buildId, placement.tileX, placement.tileY, placement.dir, () => {
      this.putDown(buildId)
      if (!mapMgr.modes.layoutPreview) EventManager.sendEvent(EventType.TakeOutNextStoreBuild, row.building)
    })
  }
}

function fits(placement?: BuildInitInfo): placement is BuildInitInfo {
  if (placementFits(placement)) return true
  toast(CommonText.Tips.unableMakeBuilding)
  return false
}

/** Whether the player can pay for a new building. If not, the way to the first thing that is missing opens. */
function affordsBuilding(firstRow: BuildingRow) {
  const missing = buildmakeData.getMissingCosts(firstRow.id)
  if (missing.length === 0) return true
  const first = missing.find(({ id, plan }) => plan || id === DIAMOND_ITEM_ID || id === GOLD_ITEM_ID)
  const materials = (first ? [first] : missing).map(({ id, num }) => ({ id, num }))
  if (first?.plan) leadToPlan(first.plan.get_way.find(Boolean))
  else if (first?.id !== DIAMOND_ITEM_ID) UIManager.openWin(WinType.ShortTipsWin, { materials })
  else UIManager.openWin(WinType.LackTipsWin, { type: first.id, count: first.num, jumpcallback: () => {} })
  return false
}

function leadToPlan(way?: number) {
  if (way) jumptoCtrl.jumpToByJumpID(way)
  else toast(CommonText.Building.lackPlan)
}
