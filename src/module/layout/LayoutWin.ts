/** Lies over the map while a new building is placed or the village is rearranged, and acts on the one in hand. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { MapMode, MapViewMode } from '../../map/mapDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import type { BuildInitInfo } from '../../map/mgr/MapModes.ts'
import { LayoutUI, placementFits } from '../../map/ui/LayoutUI.ts'
import { UI_LayoutWin } from '../../ui/Layout/UI_LayoutWin.ts'
import { buildmakeData } from '../buildmake/buildmakeData.ts'
import { GuideData } from '../guide/GuideData.ts'
import { type InHand, LayoutRequests } from './LayoutRequests.ts'

const CHANGES = [EventType.UpdataBagItem, EventType.UpdateProductQueue, EventType.UpdateFinishProduct]

export class LayoutWin extends BaseWindow<WinType.LayoutWin, UI_LayoutWin> {
  private hand?: InHand
  private readonly requests = new LayoutRequests(buildId => this.putDown(buildId))

  protected override doInitRes() {
    this.initRes(UI_LayoutWin.URL)
  }

  protected override doInit() {
    const view = UI_LayoutWin.create()
    this.contentPane = view
    view.m_finish.onTap = () => this.leave()
    view.m_cancel.onTap = () => (mapMgr.modes.MapMode === MapMode.changeLayout ? this.putDown() : this.leave())
    view.m_switch.onTap = () => mapMgr.modes.switchViewMode()
    view.m_flip.onTap = () => EventManager.sendEvent(EventType.FlipTempBuild)
    // One thing at a time. The reply to a take-out puts the next of its kind in hand.
    view.m_create.onTap = singleTap(this, () => this.hand && this.requests.create(this.hand))
    view.m_ok.onTap = singleTap(this, () => this.hand && this.requests.move(this.hand))
    view.m_store.onTap = singleTap(this, () => this.hand && this.requests.store(this.hand))
    view.m_takeout.onTap = singleTap(this, () => this.hand && this.requests.takeOut(this.hand))
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdateLayoutBuildGrids, this.onReport, this)
    EventManager.regEvent(EventType.ChangeDesignBuild, to => this.pickUp(to.buildID, to.buildInitInfo), this)
    EventManager.regEvent(EventType.BuildLayoutChange, this.putDown, this)
    EventManager.regEvent(EventType.MapViewModeChange, this.showViewMode, this)
    for (const event of CHANGES) EventManager.regEvent(event, this.refresh, this)
    TimerManager.scheduleForverByFrame(this.follow, this)
    this.contentPane.m_ctrlTitle.selectedPage = this.params?.page ?? 'layout'
    this.showViewMode()
    // A window that had to be loaded, or was covered, has missed the preview's reports.
    const preview = LayoutUI.current
    this.pickUp(preview?.params?.buildId ?? 0, preview?.placement)
  }

  private pickUp(buildId: number, placement?: BuildInitInfo) {
    const record = buildData.getBuildData(buildId) ?? buildmakeData.getBuildStoreData(buildId)
    const row = buildData.getBuildingConf(record?.buildNo ?? this.params?.buildConfId ?? 0)
    this.hand = row ? { buildId, row, placement: LayoutUI.current?.placement ?? placement } : undefined
    this.refresh()
  }

  /** With an id, only that building: by the time of a reply the player may hold another. */
  private putDown(buildId = this.hand?.buildId) {
    if (mapMgr.modes.MapMode !== MapMode.changeLayout || buildId !== this.hand?.buildId) return
    mapMgr.modes.destroyLayoutBuild()
    this.hand = undefined
    this.refresh()
  }

  private follow() {
    // The tutorial has chosen the place, until it is skipped.
    this.contentPane.m_head.visible = !GuideData.fieldToBuild
    if (this.hand?.buildId && (LayoutUI.current?.isOutdated ?? true)) this.putDown()
  }

  private onReport(placement: BuildInitInfo) {
    if (this.hand) this.hand.placement = placement
    this.refresh()
  }

  private refresh() {
    showInHand(this.contentPane, this.hand)
  }

  private showViewMode() {
    this.contentPane.m_switch.m_isBase.selectedPage = mapMgr.modes.MapViewMode === MapViewMode.base ? 'yes' : 'no'
  }

  private leave() {
    if (mapMgr.modes.isLayingOut) mapMgr.modes.MapMode = MapMode.normal
    else this.hide()
  }
}

/** Its name, what can be done with it, and the warnings. */
function showInHand(view: UI_LayoutWin, hand?: InHand) {
  const fits = placementFits(hand?.placement)
  view.m_hand.selectedPage = hand ? 'full' : 'empty'
  view.m_name.text = hand?.row.name ?? ''
  view.m_layout_op.visible = !!hand
  view.m_tips.visible = !fits
  view.m_ok.grayed = view.m_create.grayed = view.m_takeout.grayed = !fits
  view.m_lack_tips.visible = hand?.buildId === 0 && buildmakeData.getMissingCosts(hand.row.id).some(({ plan }) => plan)
  if (hand) showButtons(view, hand)
}

function showButtons(view: UI_LayoutWin, { buildId, row }: InHand) {
  const isOnMap = !!buildData.getBuildData(buildId)
  const isStored = buildmakeData.isBuildInStore(buildId)
  view.m_ok.visible = isOnMap
  view.m_create.visible = !isOnMap && !isStored
  view.m_takeout.visible = isStored
  view.m_store.visible = isOnMap && row.is_destroy === 1 && !buildData.isBuildingBusy(buildId)
  view.m_flip.visible = buildData.getBuildingDescConf(row.building)?.is_spin === 1
}
