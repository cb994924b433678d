/** The window of one building: the map slides it into a frame, and below stand its tabs. */
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinStack, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { TextManager } from '../../core/TextManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Screen } from '../../engine/index.ts'
import { cutHole } from '../../gui/index.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_MAINHOUSE, BuildType } from '../../map/build/buildDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { viewPosBelow } from '../../map/mgr/MapSlides.ts'
import { UI_BuildingTitle } from '../../ui/Building/UI_BuildingTitle.ts'
import type { UI_BuildingTitleItem } from '../../ui/Building/UI_BuildingTitleItem.ts'
import { UI_BuildingWin } from '../../ui/Building/UI_BuildingWin.ts'
import { showArrow } from '../common/showArrow.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { BuildingData } from './BuildingData.ts'
import { BuildingType } from './BuildingDefine.ts'

const COUNTER_CHANGES = [EventType.MoneyChange, EventType.DiamondChange, EventType.UpdateHuman]

/** They act on the building that is shown. */
const DIALOGUES = [
  WinType.LackMaterialWin,
  WinType.SelectCardList,
  WinType.UnlockProductSlotWin,
  WinType.BuildingUnlockProductTipsWin,
]

export class BuildingWin extends BaseWindow<WinType.BuildingWin, UI_BuildingWin> {
  private buildId = -1
  private tab = BuildingType.none
  private others = { next: -1, prev: -1 }
  /** The building as it was when the map slid to it. */
  private shownAs = ''

  protected override doInitRes() {
    this.initRes(UI_BuildingWin.URL)
  }

  protected override doInit() {
    const view = UI_BuildingWin.create()
    this.contentPane = view
    cutHole(view.m_backdrop, view.m_hole)
    view.m_btnBack.onTap = () => this.hide()
    view.m_next.onTap = () => this.changeTo(this.others.next)
    view.m_prev.onTap = () => this.changeTo(this.others.prev)
    view.m_btnProduce.onTap = () => this.showTab(BuildingType.Produce)
    view.m_btnUp.onTap = () => this.showTab(BuildingType.Upgrade)
    view.m_btnDress.onTap = () => this.showTab(BuildingType.Dress)
  }

  protected override doShown() {
    const view = this.contentPane
    // A house's own page leads on to its upgrade, which is no tab.
    if (this.comesBack) this.tab = view.m_ctrlType.selectedIndex
    else ({ buildId: this.buildId, type: this.tab } = this.params)
    for (const event of COUNTER_CHANGES) EventManager.regEvent(event, this.doRefresh, this)
    EventManager.regEvent(EventType.BuildingArrow, isShown => showArrow(view.m_loaderArrow, isShown), this)
    EventManager.regEvent(EventType.ChangeToBuildingUp, () => this.showTab(BuildingType.Upgrade), this)
    EventManager.regEvent(EventType.NetworkReceive, this.followRecord, this)
    Screen.events.on('resize', this.aimAgain, this)
    mainCtrl.changeMainUIShow(false)
    UIManager.closeAllDialogBut([WinStack.WinFull])
    this.changeTo(this.buildId)
    if (!this.comesBack && this.params.itemNo) view.m_buildProduceComp.chooseGood(this.params.itemNo)
  }

  protected override doRefresh() {
    showCounters(this.contentPane)
  }

  protected override doHide() {
    Screen.events.off('resize', this.aimAgain, this)
    BuildingData.buildingUIType = BuildingType.none
    mapMgr.slides.recoverMapScale()
    mainCtrl.changeMainUIShow(true)
  }

  private changeTo(buildId: number) {
    const view = this.contentPane
    this.buildId = BuildingData.showingBuildingUID = buildId
    this.shownAs = describe(buildId)
    const row = buildData.rowOfBuilding(buildId)
    if (!row) return Log.e('data is error!')
    const ofItsKind = buildData.getBuildIDsByBuildingNo(row.building).flatMap(id => buildData.getBuildData(id) ?? [])
    if (ofItsKind.length === 0) return Log.e('没有找到同类型的建筑', this.params)
    if (!ofItsKind.some(build => build.buildId === buildId)) Log.e('没有找到建筑', buildId)
    this.others = neighbours(buildId, ofItsKind)
    view.m_next.visible = view.m_prev.visible = ofItsKind.length > 1
    // Nobody waits for the map: it arrives behind the filled window.
    this.fill(row)
    slideIntoFrame(view, buildId)
  }

  private fill(row: BuildingRow) {
    const view = this.contentPane
    view.m_ctrlTab.selectedPage = tabStripOf(row)
    showCounters(view)
    view.m_buildTitle.setData(row.name, row.level)
    this.showTab(this.tab)
  }

  private showTab(tab: BuildingType) {
    const view = this.contentPane
    this.tab = BuildingData.buildingUIType = view.m_ctrlType.selectedIndex = tab
    showArrow(view.m_loaderArrow, false)
    markTab(view, tab)
    if (tab === BuildingType.Produce) view.m_buildProduceComp.setView(this.buildId)
    else if (tab === BuildingType.Dress) view.m_buildingHouseDress.setView()
    else this.showUpgrade()
  }

  private showUpgrade() {
    const view = this.contentPane
    view.m_buildingUpComp.setView(this.tab, this.buildId, tab => {
      view.m_ctrlType.selectedIndex = tab
    })
  }

  /** A push or a reconnection may have moved the building, raised it or taken it away. */
  private followRecord() {
    if (describe(this.buildId) === this.shownAs) return
    if (buildData.getBuildData(this.buildId)) this.changeTo(this.buildId)
    else this.closeWithDialogues()
  }

  private closeWithDialogues() {
    for (const dialogue of DIALOGUES) UIManager.closeWin(dialogue)
    this.hide(true)
  }

  private aimAgain() {
    slideIntoFrame(this.contentPane, this.buildId)
  }
}

function describe(buildId: number) {
  const build = buildData.getBuildData(buildId)
  return [build?.buildNo, build?.posX, build?.posY, !buildData.getBuildQueue(buildId)].join()
}

/** The coins, diamonds and free workers above. */
function showCounters(view: UI_BuildingWin) {
  view.m_gold.url = mainData.getItemSmallIcon(GOLD_ITEM_ID)
  view.m_diamond.url = mainData.getItemSmallIcon(DIAMOND_ITEM_ID)
  view.m_gold_num.text = TextManager.formatNumber(mainData.getCurGold(), true, false)
  view.m_diamond_num.text = TextManager.formatNumber(mainData.getCurDiamond(), true, false)
  view.m_human_num.text = `${mainData.getCanUseHuman()}/${mainData.playerInfo.humanLimit.value}`
}

/** Which tabs a building has. */
function tabStripOf({ type, building }: BuildingRow) {
  if (type === BuildType.Productive || type === BuildType.Material) return 'show'
  return building === BUILD_NO_MAINHOUSE ? 'MainShow' : 'hide'
}

/** Its button takes no taps, but keeps its colours. */
function markTab({ m_btnProduce, m_btnUp, m_btnDress }: UI_BuildingWin, tab: BuildingType) {
  const open = tab === BuildingType.Produce ? m_btnProduce : tab === BuildingType.Dress ? m_btnDress : m_btnUp
  for (const button of [m_btnProduce, m_btnUp, m_btnDress]) {
    button.selected = button === open
    button.enabled = button !== open
    button.grayed = false
  }
}

/** About, at scale 1. A low frame gets less of a close-up, so that the roof stays in it. */
const heightOf = ({ width, height } = { width: 1, height: 1 }) => 100 + 32 * (width + height)

/** Slides the map until a building stands in the frame. */
function slideIntoFrame(view: UI_BuildingWin, buildId: number) {
  const viewPos = viewPosBelow(view.m_maskimg)
  const building = buildCtrl.getBuildObject(buildId)
  const maxScale = Math.max(1, view.m_hole.height / heightOf(building?.tileSize))
  const subjects = () => [buildCtrl.getBuildObject(buildId)]
  // Trays and bubbles would cover the building, and the window says the same.
  mapMgr.slides.slipMapTo(building, null, { viewPos, isScale: true, isHideUI: true, maxScale, subjects })
}

interface Placed {
  buildId: number
  posX: number
  posY: number
}

const alongX = (a: Placed, b: Placed) => a.posX - b.posX || b.posY - a.posY
const alongY = (a: Placed, b: Placed) => a.posY - b.posY || b.posX - a.posX

/** Where the two arrows lead. Both go forwards, each along its own axis of the map. */
export function neighbours(buildId: number, ofItsKind: readonly Placed[]) {
  const after = (order: typeof alongX) => {
    const ids = [...ofItsKind].sort(order).map(build => build.buildId)
    return ids[(Math.max(ids.indexOf(buildId), 0) + 1) % ids.length]
  }
  return { next: after(alongX), prev: after(alongY) }
}

/** By the length of the name. */
const GAPS = [0, 0, 30, 10]
const TIGHT = -12

/** The name of a building, character by character, and its level. */
export class BuildingTitle extends BaseComp(UI_BuildingTitle) {
  setData(name: string, level: number) {
    const letters = [...name]
    this.m_listTitle.renderItem = (index, cell: UI_BuildingTitleItem) => {
      cell.m_txtContent.text = letters[index]
    }
    this.m_listTitle.columnGap = GAPS[letters.length] ?? TIGHT
    this.m_listTitle.numItems = letters.length
    this.m_txtLv.text = String(level)
    this.m_gpLv.visible = level !== 0
  }
}
