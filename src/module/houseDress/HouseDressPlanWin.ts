/** Three saved layouts of the room: to be saved over, renamed and put into use. */
import { ROOM_PLANS } from '../../../rules/houseDress.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UI_HouseDressPlanWin } from '../../ui/HouseDress/UI_HouseDressPlanWin.ts'
import { HouseDressCtrl } from './HouseDressCtrl.ts'
import { HouseDressData } from './HouseDressData.ts'

export class HouseDressPlanWin extends BaseWindow<WinType.HouseDressPlanWin, UI_HouseDressPlanWin> {
  /** From 1 on; 0 for none. */
  private selected = 0

  protected override doInitRes() {
    this.initRes(UI_HouseDressPlanWin.URL)
  }

  protected override doInit() {
    const view = UI_HouseDressPlanWin.create()
    this.contentPane = view
    view.m_btnBack.onTap = () => this.hide()
    view.m_btnSave.onTap = singleTap(this, () => this.save())
    view.m_btnUse.onTap = singleTap(this, () => HouseDressCtrl.requestDectUsePlan(this.selected))
    view.m_listPlan.renderItem = (index, cell) => cell.setData(index + 1)
    view.m_listPlan.onItemTap = (_, index) => {
      SoundManager.play('All', 'btn', 'click')
      this.select(index + 1)
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.HouseDressPlan, this.doRefresh, this)
    EventManager.regEvent(EventType.HouseDressUpdataData, this.doRefresh, this)
    if (!this.comesBack) this.selected = 0
    this.doRefresh()
  }

  protected override doRefresh() {
    this.contentPane.m_listPlan.numItems = ROOM_PLANS
    this.select(this.selected)
  }

  protected override doHide() {
    this.contentPane.m_listPlan.numItems = 0
    HouseDressCtrl.showMain()
  }

  private select(index: number) {
    this.selected = index
    const { m_listPlan, m_btnUse, m_btnSave } = this.contentPane
    for (let n = 0; n < ROOM_PLANS; n++) {
      const item = m_listPlan.itemAt(n)
      if (item) item.m_ctrlSelect.selectedPage = n + 1 === index ? 'select' : 'unSelect'
    }
    m_btnSave.enabled = index > 0
    m_btnUse.grayed = index === 0
    m_btnUse.touchable = !!HouseDressData.getPlan(index)
  }

  private save() {
    if (this.selected === 0) return
    HouseDressCtrl.requestDectSavePlan(this.selected, HouseDressData.getPlan(this.selected)?.planName ?? '')
  }
}
