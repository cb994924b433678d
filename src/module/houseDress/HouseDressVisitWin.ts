/** Who has looked at the room. Their names lead to their own rooms. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import type { UI_HouseDressVisitItem } from '../../ui/HouseDress/UI_HouseDressVisitItem.ts'
import { UI_HouseDressVisitWin } from '../../ui/HouseDress/UI_HouseDressVisitWin.ts'
import { HouseDressCtrl } from './HouseDressCtrl.ts'
import { HouseDressData, type VisitRow } from './HouseDressData.ts'

export class HouseDressVisitWin extends BaseWindow<WinType.HouseDressVisitWin, UI_HouseDressVisitWin> {
  private rows: VisitRow[] = []
  /** What the player had read when he opened the window: whatever is new stays marked until he closes it. */
  private readBefore = LocalData.user.visitRecord

  protected override doInitRes() {
    this.initRes(UI_HouseDressVisitWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_HouseDressVisitWin.create()
    this.addBlackBg()
    this.contentPane.m_listVisit.renderItem = (index, item) => this.renderRow(this.rows[index], item)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.HouseDressUpdataData, this.doRefresh, this)
    if (!this.comesBack) this.readBefore = LocalData.user.visitRecord
    this.doRefresh()
  }

  protected override doRefresh() {
    const isEmpty = HouseDressData.getVisitList().length === 0
    this.rows = isEmpty ? [] : HouseDressData.getVisitHandleList(this.readBefore)
    this.contentPane.m_ctrlState.selectedPage = isEmpty ? 'not' : 'have'
    this.contentPane.m_listVisit.numItems = this.rows.length
  }

  private renderRow(row: VisitRow, item: UI_HouseDressVisitItem) {
    if (!('data' in row)) {
      item.m_ctrlState.selectedPage = 'isLimit' in row ? 'history' : 'nomore'
      return
    }
    const { roleId, roleName, time } = row.data
    item.m_ctrlState.selectedPage = 'normal'
    item.m_ctrlNew.selectedPage = row.isNew ? 'show' : 'hide'
    const ago = TimeManager.serverTime - time
    item.m_txtTime.text = time > 0 && ago > 0 ? TextManager.getTimeStr2(ago) : ''
    item.m_txtContent.setValues({ name: roleName })
    item.m_txtContent.onLink = () => this.visit(roleId)
  }

  private visit(roleId: number) {
    this.hide()
    HouseDressCtrl.destroyHouse()
    HouseDressCtrl.enterOtherPeopleHouse(roleId)
  }
}
