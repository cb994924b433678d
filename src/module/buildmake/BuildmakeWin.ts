/** The catalogue: lists the kinds of building by type, and hands the chosen one to the map for placing. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { BuildType } from '../../map/build/buildDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { UI_BuildMakeWin } from '../../ui/Buildmake/UI_BuildMakeWin.ts'
import type { UI_BuildmakeTab } from '../../ui/Buildmake/UI_BuildmakeTab.ts'
import { TIME_CUT_CHANGES } from '../building/BuildingData.ts'
import { GuideData } from '../guide/GuideData.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum } from '../main/mainDefine.ts'
import { buildmakeData } from './buildmakeData.ts'
import { Pager } from './Pager.ts'
import { findPlacement, mayBuild } from './placing.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `buildNo` is the kind to point out. */
    [WinType.Buildmake]: { tabIndex?: number; buildTy?: BuildType; buildNo?: number } | undefined
  }
}

const CELL_CHANGES = [
  ...TIME_CUT_CHANGES,
  EventType.MoneyChange,
  EventType.UpdataBagItem,
  EventType.UpdateHuman,
  EventType.BuildCreate,
]

export class BuildmakeWin extends BaseWindow<WinType.Buildmake, UI_BuildMakeWin> {
  private kinds: number[] = []
  private pager!: Pager

  protected override doInitRes() {
    this.initRes(UI_BuildMakeWin.URL)
  }

  protected override doInit() {
    const view = UI_BuildMakeWin.create()
    this.contentPane = view
    this.addBlackBg()
    this.pager = new Pager(view.m_list, view.m_next)
    view.m_btnClose.onTap = () => this.hide()
    view.m_list.renderItem = (index, cell) => {
      cell.init(this.kinds[index], this.kinds[index] === this.params?.buildNo)
    }
    // The second touch of a double tap would move what has just been placed.
    const choose = singleTap(this, (kind: number) => this.choose(kind))
    view.m_list.onItemTap = (_cell, index) => choose(this.kinds[index])
    view.m_tab_content.onChange = () => {
      buildmakeData.cleanRedPoint(view.m_tab_content.selectedIndex)
      this.fillList()
    }
    for (const { m_redPoint, m_tab } of view.m_tab_list.children as UI_BuildmakeTab[]) {
      m_redPoint.initRedPoint(RedPointType.BuildMake, m_tab.selectedIndex, true)
    }
  }

  protected override doShown() {
    const view = this.contentPane
    // The order stays, so that no cell slides away under a finger.
    for (const event of CELL_CHANGES) EventManager.regEvent(event, () => view.m_list.refresh(), this)
    this.allowScrolling()
    // The tutorial may be skipped here.
    EventManager.regEvent(EventType.CloseWin, this.allowScrolling, this)
    if (this.comesBack) view.m_list.refresh()
    else this.begin()
    view.m_Decoration.visible = mainData.isFuncUnlock(FuncEnum.Decoration)
    view.m_Wonder.visible = mainData.isFuncUnlock(FuncEnum.Wonder)
  }

  protected override doRefresh() {
    this.contentPane.m_list.refresh()
  }

  /** The tab that the window opened with has been seen too, though nobody chose it. */
  protected override doHide() {
    buildmakeData.cleanRedPoint(this.contentPane.m_tab_content.selectedIndex)
  }

  private allowScrolling() {
    this.contentPane.m_list.scrollable = GuideData.guideFinish
  }

  private begin() {
    const { m_tab_content, m_list } = this.contentPane
    const tab = this.firstTab()
    if (tab === m_tab_content.selectedIndex) this.fillList()
    else m_tab_content.selectedIndex = tab
    const wanted = this.kinds.indexOf(this.params?.buildNo ?? 0)
    if (wanted >= 0) m_list.scrollToItem(wanted, true)
  }

  private firstTab() {
    const type = GuideData.fieldToBuild ? BuildType.Material : this.params?.buildTy
    const ofType = type === undefined ? -1 : buildmakeData.getBuildmakeIndexByType(type)
    const tab = ofType >= 0 ? ofType : (this.params?.tabIndex ?? 0)
    return tab in this.contentPane.m_tab_content.pages ? tab : 0
  }

  private fillList() {
    this.kinds = buildmakeData.getKindsOfTab(this.contentPane.m_tab_content.selectedIndex)
    this.pager.fill(this.kinds.length)
  }

  private choose(kind: number) {
    const row = buildmakeData.getFirstRow(kind)
    if (!this.isShowing || !row || buildmakeData.isInLock(kind) || !mayBuild(row)) return
    const placement = findPlacement(kind, { tile: GuideData.fieldToBuild, onLeave: () => this.hide(true) })
    if (!placement) return
    mapMgr.modes.enterBuildLayout(row.id, placement)
    UIManager.closeWin(WinType.Buildmake)
  }
}
