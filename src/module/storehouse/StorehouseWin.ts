/** The window with the goods in stock, the room that is left, and the ways to more. */

import { ItemPackType } from '../../../rules/items.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { UI_StorehouseWin } from '../../ui/Storehouse/UI_StorehouseWin.ts'
import { StackList } from '../bag/StackList.ts'
import { BuildingType } from '../building/BuildingDefine.ts'
import { mainData } from '../main/mainData.ts'
import { roomLeft, StorehouseData } from './StorehouseData.ts'
import { TabType } from './StorehouseDefine.ts'

const CHANGES = [
  EventType.ItemChange,
  EventType.updateStorehouseCapcity,
  EventType.UpdateTmpBankTime,
  EventType.UpdateStoreHouseState,
  EventType.BuildUpgradeFinish,
] as const

const tempSecondsLeft = () => mainData.playerInfo.tmpBankTime.value - TimeManager.serverTime

export class StorehouseWin extends BaseWindow<WinType.Storehouse, UI_StorehouseWin> {
  private stacks!: StackList

  protected override doInitRes() {
    this.initRes(UI_StorehouseWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_StorehouseWin.create()
    this.addBlackBg()
    const { m_listItems, m_btnClose, m_btnLvUp, m_btnCapcity, m_loaderSpecial } = this.contentPane
    this.stacks = new StackList(m_listItems, ItemPackType.Storehouse)
    m_btnClose.onTap = () => this.hide()
    m_btnLvUp.onTap = () => this.goToUpgrade()
    m_btnCapcity.m_ctrlContent.selectedPage = 'capcity'
    // A double tap would open a second one, or take its offer.
    m_btnCapcity.onTap = singleTap(this, () => UIManager.openWin(WinType.StoreHouseAdWin))
    m_loaderSpecial.onTap = () => this.explainExtraRoom()
  }

  protected override doShown() {
    for (const event of CHANGES) EventManager.regEvent(event, this.doRefresh, this)
    this.doRefresh()
  }

  protected override doRefresh() {
    const building = StorehouseData.getCurStoreHouseBuildData()
    const row = building && buildData.getBuildingConf(building.buildNo)
    if (!row) return Log.log('没有仓库数据')
    const { m_ctrlType, m_picture, m_txtLv, m_stock } = this.contentPane
    m_ctrlType.selectedPage = row.next_level === 0 ? 'fullLv' : 'lvup'
    m_picture.url = BUILD_ICON_PATH + row.icon
    m_txtLv.setValues({ level: row.level })
    const stacks = StorehouseData.getItemsByTab(TabType.All)
    m_stock.selectedPage = stacks.length > 0 ? 'some' : 'none'
    this.stacks.show(stacks)
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleForver(this.showCapacity, this)
    this.showCapacity()
  }

  protected override doHide() {
    this.stacks.clear()
  }

  /** Every second while the temporary extension lasts. */
  private showCapacity() {
    const view = this.contentPane
    const used = StorehouseData.getTotalCount()
    const extra = StorehouseData.getSpecialCapcityData().total
    view.m_txtCapcity.text = `${used}/${StorehouseData.getBaseCapcity()}`
    view.m_txtSpecialCapcity.text = `+${extra}`
    this.showRoom(used, StorehouseData.getCurCapcity())
    if (tempSecondsLeft() > 0) {
      view.m_ctrlCapcity.selectedPage = 'temp'
      view.m_txtTempCapcity.text = `+${StorehouseData.getTempCells()}`
      view.m_txtTempTime.text = TextManager.getTimeStr(tempSecondsLeft())
    } else {
      view.m_ctrlCapcity.selectedPage = extra > 0 ? 'special' : 'normal'
      TimerManager.unscheduleForTarget(this)
    }
  }

  /** By all the room that the server grants, so that it says "full" exactly when nothing more can be collected. */
  private showRoom(used: number, capacity: number) {
    const { m_room, m_fill, m_txtRoom } = this.contentPane
    const room = roomLeft(used, capacity)
    m_room.selectedPage = room
    m_txtRoom.text = CommonText.Storehouse[room].format(capacity - used)
    m_fill.m_color.selectedPage = room === 'plenty' ? 'green' : 'gold'
    m_fill.max = capacity
    m_fill.value = Math.min(used, capacity)
  }

  private goToUpgrade() {
    const building = StorehouseData.getCurStoreHouseBuildData()
    if (!building) return
    this.hide()
    UIManager.openWin(WinType.BuildingWin, { buildId: building.buildId, type: BuildingType.Upgrade })
  }

  private explainExtraRoom() {
    const { x, y } = this.contentPane.m_txtSpecialCapcity.rectIn()
    UIManager.openWin(WinType.StorehouseSpecialTips, { pos: { x, y }, data: StorehouseData.getSpecialCapcityData() })
  }
}
