/** The information and upgrade tabs of a building's window. A repair is the upgrade of a ruin. */
import { BuildType, workSeconds } from '../../../rules/building.ts'
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { singleTap } from '../../core/singleTap.ts'
import { getTimeStr } from '../../core/text/durations.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH, BUILD_NO_MAINHOUSE } from '../../map/build/buildDefine.ts'
import { UI_BuildingUpComp } from '../../ui/Building/UI_BuildingUpComp.ts'
import { UI_BuildingUpMainItem } from '../../ui/Building/UI_BuildingUpMainItem.ts'
import { toast } from '../common/toast.ts'
import { fruitTreeData } from '../fruittree/fruitTreeData.ts'
import { mainData } from '../main/mainData.ts'
import { FULL_PRICE } from '../main/mainDefine.ts'
import type { MainUnlock } from '../mainBuilding/MainBuildingDefine.ts'
import { showUnlock } from '../mainBuilding/MainBuildingLvItem.ts'
import { BuildingCtrl } from './BuildingCtrl.ts'
import { BuildingData, TIME_CUT_CHANGES } from './BuildingData.ts'
import { BuildingType, Level_Up_Error as Code, type LevelUpResult, type UpCondition } from './BuildingDefine.ts'
import { wordOfWork } from './wordOfWork.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** Whether the window points at its production tab. */
    [EventType.BuildingArrow]: boolean
  }
}

const CONDITION_CHANGES = [
  ...TIME_CUT_CHANGES,
  EventType.PackBuyItem,
  EventType.updateStorehouseData,
  EventType.UpdataBagItem,
  EventType.MoneyChange,
  EventType.UpdateHuman,
  EventType.DiamondChange,
  EventType.UpdateLevel,
  EventType.BuildUpgradeFinish,
  EventType.BuildStateChange,
]

const UNLOCKS_IN_VIEW = 3
/** More conditions than these stand in two columns. */
const LINES_IN_VIEW = 3

export class BuildingUpComp extends BaseComp(UI_BuildingUpComp) {
  private buildId = -1
  private tab = BuildingType.Upgrade
  private onTabChange?: (tab: BuildingType) => void
  private conditions: UpCondition[] = []

  protected override doInit() {
    this.m_listNeed.renderItem = (index, item) => {
      item.visibleArrow(false)
      item.span = this.m_listNeed.columns === 1 ? 'whole' : 'half'
      if (this.conditions[index]) item.setData(this.conditions[index], this.buildId)
      else Log.e('data is null')
    }
    this.m_btnUp.onTap = this.m_btnRepaire.onTap = singleTap(this, () => this.upgrade())
    this.m_btnMain.onTap = () => UIManager.openWin(WinType.MainBuildingWin)
    this.m_btnUpgrade.onTap = () => {
      this.onTabChange?.(BuildingType.Upgrade)
      this.setView(BuildingType.Upgrade, this.buildId, this.onTabChange)
    }
  }

  protected override doShown() {
    for (const event of CONDITION_CHANGES) EventManager.regEvent(event, this.doRefresh, this)
  }

  protected override doRefresh() {
    const row = buildData.rowOfBuilding(this.buildId)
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

  /** `callback` hears when the component goes from Info to Upgrade by itself. */
  setView(type: BuildingType, buildId: number, callback?: (tab: BuildingType) => void) {
    this.tab = type
    this.buildId = buildId
    this.onTabChange = callback
    const build = buildData.getBuildData(buildId)
    if (!build) return Log.e('data is error!')
    if (!buildData.getBuildingConf(build.buildNo)) return Log.e(`config not found! build no is ${build.buildNo}`)
    this.doRefresh()
    this.m_grow.play()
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
    const work = wordOfWork(this.buildId, CommonText.Building)
    this.m_btnUp.enabled = !work
    this.m_btnUp.title = work ?? CommonText.Building.upgradeNow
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
      this.m_listNeed.itemAt(index)?.visibleArrow(index === blamed)
    }
  }
}

/** One thing that the main house's next level brings. */
export class BuildingUpMainItem extends BaseComp(UI_BuildingUpMainItem) {
  setData(entry: MainUnlock) {
    showUnlock(this, entry)
  }
}

/** The building now and next, and what the next level brings. */
function showNextLevel(view: UI_BuildingUpComp, row: BuildingRow, next: BuildingRow) {
  const isMain = row.building === BUILD_NO_MAINHOUSE
  // Some levels bring no new product, others several: the text names them all.
  const product = row.product.map(BuildingData.getProduceConf).find(each => each?.building_limit === next.level)
  view.m_ctrlNext.selectedPage = isMain || product ? 'info1' : 'info2'
  view.m_ctrlMain.selectedPage = isMain ? 'main' : 'other'
  view.m_ctrlUnlock.selectedPage = product ? 'produce' : 'other'
  view.m_loaderIcon1.url = view.m_loaderIcon2.url = BUILD_ICON_PATH + row.icon
  view.m_loaderIconUp1.url = view.m_loaderIconUp2.url = BUILD_ICON_PATH + next.icon
  view.m_txtNextLv1.text = view.m_txtNextLv2.text = next.level
  // A row's text tells of the step that starts there; that of `next` would be one level ahead.
  view.m_txtDesc1.text = view.m_txtDesc2.text = row.profit_desc
  view.m_moreUnlocks.visible = false
  if (isMain) showUnlocks(view, row.id)
  if (product) showProduct(view, product.products[0].id)
}

function showUnlocks(view: UI_BuildingUpComp, buildNo: number) {
  const entries = BuildingData.getMainHouseUpUnlock(buildNo)
  view.m_moreUnlocks.visible = entries.length > UNLOCKS_IN_VIEW
  view.m_moreUnlocks.text = CommonText.Building.moreUnlocks.format(entries.length)
  for (const list of [view.m_listUnlock1, view.m_listUnlock2]) {
    list.renderItem = (index, item) => item.setData(entries[index])
    list.numItems = entries.length
  }
}

function showProduct(view: UI_BuildingUpComp, itemNo: number) {
  for (const cell of [view.m_itemGrid1, view.m_itemGrid2]) {
    cell.setItemByItemNo(itemNo)
    cell.itemName = ''
    Utils.showItemInfo(cell, view.m_desc, itemNo)
  }
}

/** What stands around the list of conditions: discount, the player's level, time and experience. */
function showTerms(view: UI_BuildingUpComp, row: BuildingRow, buildId: number) {
  const discount = BuildingData.getBuildingDiscount(buildId)
  view.m_ctrlDiscount.selectedPage = discount === FULL_PRICE ? 'none' : 'show'
  view.m_discount_num.text = CommonText.DiscountDesc[discount]
  view.m_txtExp.text = CommonText.Building.expGain.format(formatNumber(row.exp, true))
  showPlayerLevel(view, row.level_limit)
  showTime(view, row)
}

function showPlayerLevel(view: UI_BuildingUpComp, need: number) {
  const level = mainData.playerInfo.level.value
  const met = need > 1 ? 'reached' : 'none'
  view.m_ctrlLevel.selectedPage = level < need ? 'short' : met
  view.m_txtPlayerLv.text = CommonText.Building.playerLevel.format(level, need)
}

function showTime(view: UI_BuildingUpComp, row: BuildingRow) {
  const seconds = workSeconds(row, BuildingData.timeCut)
  view.m_txtTime.text = getTimeStr(row.time)
  view.m_txtBonus.visible = seconds < row.time
  view.m_txtBonus.text = CommonText.Building.shorterTime.format(getTimeStr(seconds))
}

/** Which of the listed conditions a failed check points at; -1 where the cause has no row. */
export function blamedCondition(conditions: readonly UpCondition[], result: LevelUpResult) {
  return conditions.findIndex(({ building, count, human, itemNo }) => {
    switch (result.code) {
      case Code.Gold:
        return itemNo === result.data
      case Code.Human:
        return human !== undefined
      case Code.BuildingLv:
      case Code.BuildingMake:
        return building === result.data.building
      case Code.BuildingCount:
        return building === result.data.building && count === result.data.needCount
      case Code.Material:
        return result.data.some(short => short.itemNo === itemNo)
      default:
        return false
    }
  })
}
