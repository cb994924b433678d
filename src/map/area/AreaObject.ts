/** An area that is not free yet: it keeps its tiles locked, and shows a sign or the work on it. */
import { AreaStatus, canReclaim } from '../../../rules/area.ts'
import type { Node } from '../../engine/index.ts'
import { constructingCtrl } from '../../module/constructing/constructingCtrl.ts'
import { mapMgr } from '../mapMgr.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import type { AreaRecords } from './AreaRecords.ts'
import { areaData } from './areaData.ts'

export class AreaObject {
  /** Where its widget stands. */
  readonly tileX: number
  readonly tileY: number
  node: Node | null = null

  /** `records` are those of the village that is shown. */
  constructor(
    readonly areaID: number,
    private readonly records: AreaRecords,
  ) {
    ;[this.tileX, this.tileY] = areaData.getInitAreaConf(areaID)?.ui_tile_pos ?? [0, 0]
    mapMgr.land.lockArea(areaID)
    this.updateAreaState()
  }

  canUnlock() {
    const row = areaData.getInitAreaConf(this.areaID)
    return !!row && canReclaim(row, areaId => this.records.getAreaDataByID(areaId))
  }

  /** The covers of reclaimed land lift slowly; those of a village that is left go at once. */
  destroy() {
    this.removeWidget()
    mapMgr.land.freeArea(this.areaID, this.records.areaCanUse(this.areaID))
    constructingCtrl.areaStateChange(this.areaID)
  }

  updateAreaState() {
    this.removeWidget()
    const status = this.records.getAreaDataByID(this.areaID)?.status
    if (status === AreaStatus.unlocking) this.addWidget(UIType.AreaProgressUI)
    else if (this.canUnlock()) this.addWidget(UIType.AreasignUI)
    constructingCtrl.areaStateChange(this.areaID)
  }

  /** The sign stands among houses and people; the bar floats over them. */
  private addWidget(type: UIType.AreaProgressUI | UIType.AreasignUI) {
    this.node = uiCtrl.createUI(type, this.areaID)
    if (this.node) mapMgr.nodes.addAreaNode(this, type === UIType.AreasignUI)
  }

  private removeWidget() {
    if (!this.node) return
    mapMgr.nodes.removeAreaNode(this)
    this.node = null
  }
}
