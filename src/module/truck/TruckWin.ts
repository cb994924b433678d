/** The deliveries, full screen: the map of all destinations, and the orders of one. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Screen } from '../../engine/index.ts'
import { UI_TruckWin } from '../../ui/Truck/UI_TruckWin.ts'
import { TruckData } from './TruckData.ts'
import { MAX_MAP_ITEM, TruckUILocation } from './TruckDefine.ts'
import { getTruckMapCfg } from './truckTables.ts'

export class TruckWin extends BaseWindow<WinType.TruckWin, UI_TruckWin> {
  private pages = 0

  protected override doInitRes() {
    this.initRes(UI_TruckWin.URL)
  }

  protected override doInit() {
    const view = UI_TruckWin.create()
    this.contentPane = view
    this.pages = Math.ceil(Object.keys(getTruckMapCfg() ?? {}).length / MAX_MAP_ITEM)
    view.m_btnBack.onTap = () => this.back()
    view.m_truckAllOrderComp.m_btnClose.onTap = () => this.back()
    view.m_btnTruck.onTap = () => UIManager.openWin(WinType.TruckLvUpWin)
    // The first destinations are at the foot of the map.
    view.m_listBigMap.renderItem = (index, page) => page.setPage(this.pages - index - 1, view.m_desc)
    view.m_listBigMap.onScroll = () => {
      view.m_desc.visible = false
    }
    // Makes the places of the first pages: this usually runs in idle time, long before the first opening.
    view.m_listBigMap.numItems = this.pages
    this.goTo()
  }

  protected override doShown() {
    const { m_desc, m_ctrlState } = this.contentPane
    EventManager.regEvent(EventType.UpdateTruck, this.showMap, this)
    EventManager.regEvent(EventType.UpdateLogisticsInfo, this.showMap, this)
    EventManager.regEvent(EventType.ShowTruckLogisticsInfo, this.showOrders, this)
    EventManager.regEvent(
      EventType.ShowTruckLevelTipsWin,
      lv => UIManager.openWin(WinType.TruckLevelTipsWin, { lv }),
      this,
    )
    Screen.events.on('resize', this.fitScreen, this)
    if (this.comesBack) {
      this.fitScreen()
      return this.turnTo(m_ctrlState.selectedPage === 'map' ? TruckUILocation.Map : TruckUILocation.Order)
    }
    this.fitEnds()
    const mapID = this.params?.mapID || 0
    TruckData.arrowMapId = mapID
    m_desc.visible = false
    this.goTo(mapID)
    this.turnTo(TruckUILocation.Map)
  }

  protected override doRefresh() {
    this.showMap()
  }

  protected override doHide() {
    Screen.events.off('resize', this.fitScreen, this)
    TruckData.arrowMapId = 0
    TruckData.uiLocation = TruckUILocation.None
  }

  /** The map can be scrolled until its ends are clear of notch and home bar. */
  private fitEnds() {
    const { top, bottom } = Screen.unsafeEdges
    this.contentPane.m_listBigMap.padding = [0, top, 0, bottom]
  }

  /** A phone that is turned shows more of the land. */
  private fitScreen() {
    this.fitEnds()
    this.contentPane.m_listBigMap.refresh()
  }

  private showOrders(mapId: number) {
    TruckData.arrowMapId = 0
    this.contentPane.m_truckAllOrderComp.setMapId(mapId)
    this.turnTo(TruckUILocation.Order)
  }

  private turnTo(location: TruckUILocation.Map | TruckUILocation.Order) {
    TruckData.uiLocation = location
    this.contentPane.m_ctrlState.selectedPage = location === TruckUILocation.Map ? 'map' : 'logistics'
    this.showMap()
  }

  /** Behind the orders it waits until the player comes back. */
  private showMap() {
    if (TruckData.uiLocation === TruckUILocation.Map) this.contentPane.m_listBigMap.numItems = this.pages
  }

  private goTo(mapID = 0) {
    this.contentPane.m_listBigMap.scrollToItem(this.pages - TruckData.getMapScollItem(mapID || undefined) - 1)
  }

  private back() {
    if (TruckData.uiLocation === TruckUILocation.Order) this.turnTo(TruckUILocation.Map)
    else this.hide()
  }
}
