/** The information and upgrade tabs of a building's window. A repair is the upgrade of a ruin. */

import { BuildType } from '../../../rules/building.ts'
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { rowOfBuilding } from '../../map/ui/rowOfBuilding.ts'
import { UI_BuildingUpComp } from '../../ui/Building/UI_BuildingUpComp.ts'
import { toast } from '../common/toast.ts'
import { fruitTreeData } from '../fruittree/fruitTreeData.ts'
import { BuildingCtrl } from './BuildingCtrl.ts'
import { BuildingData } from './BuildingData.ts'
import { BuildingType } from './BuildingDefine.ts'
import type { BuildingUpNeedItem } from './BuildingUpNeedItem.ts'
import { blamedCondition } from './upgrade/blamedCondition.ts'
import { showNextLevel } from './upgrade/showNextLevel.ts'
import { showTerms } from './upgrade/showTerms.ts'
import type { UpCondition } from './upgrade/UpCondition.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** Whether the window points at its production tab. */
    [EventType.BuildingArrow]: boolean
  }
}

const CONDITION_CHANGES = [
  EventType.PackBuyItem,
  EventType.updateStorehouseData,
  EventType.UpdataBagItem,
  EventType.MoneyChange,
  EventType.UpdateHuman,
  EventType.DiamondChange,
  EventType.UpdateLevel,
  EventType.BuildUpgradeFinish,
  EventType.ReconnectLogin,
]

/** More conditions than these stand in two columns. */
const LINES_IN_VIEW = 3

export class BuildingUpComp extends BaseComp(UI_BuildingUpComp) {
  private buildId = -1
  private tab = BuildingType.Upgrade
  private onTabChange?: (tab: BuildingType) => void
  private conditions: UpCondition[] = []

  protected override doInit() {
    this.m_listNeed.renderItem = (index, item) => {
      const row = item as BuildingUpNeedItem
      row.visibleArrow(false)
      row.span = this.m_listNeed.columns === 1 ? 'whole' : 'half'
      if (this.conditions[index]) row.setData(this.conditions[index], this.buildId)
      else Log.e('data is null')
    }
    this.m_btnUp.onTap = this.m_btnRepaire.onTap = () => this.upgrade()
    this.m_btnMain.onTap = () => UIManager.openWin(WinType.MainBuildingWin)
    this.m_btnUpgrade.onTap = () => {
      this.onTabChange?.(BuildingType.Upgrade)
      this.setView(BuildingType.Upgrade, this.buildId, this.onTabChange)
    }
  }

  protected override doShown() {
    for (const event of CONDITION_CHANGES) EventManager.regEvent(event, this.refresh, this)
  }

  /** `callback` hears when the component goes from Info to Upgrade by itself. */
  setView(type: BuildingType, buildId: number, callback?: (tab: BuildingType) => void) {
    this.tab = type
    this.buildId = buildId
    this.onTabChange = callback
    const build = buildData.getBuildData(buildId)
    if (!build) return Log.e('data is error!')
    if (!buildData.getBuildingConf(build.buildNo)) return Log.e(`config not found! build no is ${build.buildNo}`)
    this.refresh()
    this.m_grow.play()
  }

  private refresh() {
    const row = rowOfBuilding(this.buildId)
    if (!row) return
    const next = row.next_level > 0 ? buildData.getBuildingConf(row.next_level) : undefined
    const isInfo = this.tab === BuildingType.Info
    this.m_ctrlType.selectedPage = isInfo ? 'info' : 'upgrade'
    if (isInfo || !next || row.type === BuildType.Repairable) {
      this.m_ctrlMain.selectedPage = 'other'
      this.m_ctrlNext.selectedPage = 'none'
    }
    this.m_portrait.visible = isInfo || !next
    this.m_loaderNow.url = BUILD_ICON_PATH + row.icon
    if (isInfo) this.showInfo(row)
    else if (next) this.showStep(row, next)
    else this.showTopLevel()
  }

  private showInfo(row: BuildingRow) {
    this.m_ctrlInfoState.selectedPage = row.next_level > 0 ? 'canUp' : 'full'
    this.m_txtInfo.text = row.desc
    this.m_txtUpInfo.text = row.profit_desc
  }

  private showTopLevel() {
    this.m_ctrlUpState.selectedPage = 'full'
    this.m_ctrlDiscount.selectedPage = 'none'
    this.m_txtUpgrade.text = ''
  }

  private showStep(row: BuildingRow, next: BuildingRow) {
    if (row.type === BuildType.Repairable) this.showRepair(row, next)
    else {
      this.m_ctrlUpState.selectedPage = 'items'
      this.m_txtUpgrade.text = CommonText.Building.LvCondition.format(row.name)
      showNextLevel(this, row, next)
    }
    showTerms(this, row, this.buildId)
    // The window's arrows also lead to buildings that are under work.
    this.m_btnUp.enabled = !buildData.getBuildQueue(this.buildId)
    this.m_btnUp.title = this.m_btnUp.enabled ? CommonText.Building.upgradeNow : CommonText.Building.underWork
    this.conditions = BuildingData.getUpOrRepaireCondition(this.buildId)
    this.m_listNeed.columns = this.conditions.length > LINES_IN_VIEW ? 2 : 1
    this.m_listNeed.numItems = this.conditions.length
  }

  private showRepair(row: BuildingRow, next: BuildingRow) {
    const { Water, Repair } = CommonText.Building
    this.m_ctrlUpState.selectedPage = 'repaire'
    this.m_loaderRuin.url = BUILD_ICON_PATH + row.icon
    this.m_loaderRepaired.url = BUILD_ICON_PATH + next.icon
    this.m_txtUpgrade.text = row.desc
    this.m_btnRepaire.title = fruitTreeData.isYoungFruitTree(row.id) ? Water : Repair
  }

  private upgrade() {
    const { buildId } = this
    EventManager.sendEvent(EventType.BuildingArrow, false)
    if (!(buildId >= 0)) return Log.e('当前建筑数据无法获取！')
    if (buildData.getProductQueueCount(buildId) > 0 || buildData.getFinishProduct(buildId)?.length) {
      toast(CommonText.Tips.openBuildupError)
      EventManager.sendEvent(EventType.BuildingArrow, true)
    } else if (BuildingCtrl.checkBuildUpCondition(buildId, false)) {
      BuildingCtrl.sendBuildUpMsg(buildId)
      UIManager.closeWin(WinType.BuildingWin)
    } else this.pointAtObstacle()
  }

  private pointAtObstacle() {
    const result = BuildingData.checkLevelUp(this.buildId)
    const blamed = result ? blamedCondition(this.conditions, result) : -1
    if (blamed >= 0) this.m_listNeed.scrollToItem(blamed, true)
    for (const index of this.conditions.keys()) {
      ;(this.m_listNeed.itemAt(index) as BuildingUpNeedItem | undefined)?.visibleArrow(index === blamed)
    }
  }
}
