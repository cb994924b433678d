/** The window of one building: the map slides it into a frame, and below stand its tabs. */
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinStack, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Screen } from '../../engine/index.ts'
import { cutHole } from '../../gui/index.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { rowOfBuilding } from '../../map/ui/rowOfBuilding.ts'
import { UI_BuildingWin } from '../../ui/Building/UI_BuildingWin.ts'
import { GuideCtrl } from '../guide/GuideCtrl.ts'
import { GuideData } from '../guide/GuideData.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { BuildingData } from './BuildingData.ts'
import { BuildingType } from './BuildingDefine.ts'
import type { BuildingHouseDressComp } from './BuildingHouseDressComp.ts'
import type { BuildingProduceComp } from './BuildingProduceComp.ts'
import type { BuildingTitle } from './BuildingTitle.ts'
import type { BuildingUpComp } from './BuildingUpComp.ts'
import { COUNTER_CHANGES, showCounters } from './window/counters.ts'
import { neighbours } from './window/neighbours.ts'
import { pointAtButton } from './window/pointAtButton.ts'
import { showArrow } from './window/showArrow.ts'
import { slideIntoFrame } from './window/slideIntoFrame.ts'
import { markTab, tabStripOf } from './window/tabs.ts'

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
    view.m_btnBack.onTap = guided(() => this.hide())
    view.m_next.onTap = guided(() => this.changeTo(this.others.next))
    view.m_prev.onTap = guided(() => this.changeTo(this.others.prev))
    view.m_btnProduce.onTap = () => this.showTab(BuildingType.Produce)
    view.m_btnUp.onTap = () => this.showTab(BuildingType.Upgrade)
    view.m_btnDress.onTap = () => this.showTab(BuildingType.Dress)
  }

  protected override doShown() {
    const view = this.contentPane
    this.tab = this.params.type
    for (const event of COUNTER_CHANGES) EventManager.regEvent(event, () => showCounters(view), this)
    EventManager.regEvent(EventType.ShowGuide, step => pointAtButton(view, step), this)
    EventManager.regEvent(EventType.BuildingArrow, isShown => showArrow(view, isShown), this)
    EventManager.regEvent(EventType.ChangeToBuildingUp, () => this.showTab(BuildingType.Upgrade), this)
    EventManager.regEvent(EventType.NetworkReceive, this.followRecord, this)
    Screen.events.on('resize', this.aimAgain, this)
    mainCtrl.changeMainUIShow(false)
    UIManager.closeAllDialogBut([WinStack.WinFull])
    this.changeTo(this.params.buildId)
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
    const row = rowOfBuilding(buildId)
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
    ;(view.m_buildTitle as BuildingTitle).setData(row.name, row.level)
    this.showTab(this.tab)
  }

  private showTab(tab: BuildingType) {
    const view = this.contentPane
    this.tab = BuildingData.buildingUIType = view.m_ctrlType.selectedIndex = tab
    showArrow(view, false)
    markTab(view, tab)
    if (tab === BuildingType.Produce) (view.m_buildProduceComp as BuildingProduceComp).setView(this.buildId)
    else if (tab === BuildingType.Dress) (view.m_buildingHouseDress as BuildingHouseDressComp).setView()
    else this.showUpgrade()
  }

  private showUpgrade() {
    const view = this.contentPane
    ;(view.m_buildingUpComp as BuildingUpComp).setView(this.tab, this.buildId, tab => {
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

/** The tutorial asks for some taps, and goes on with them. */
const guided = (action: () => void) => () => {
  if (!GuideData.guideFinish) GuideCtrl.nextStep()
  action()
}
