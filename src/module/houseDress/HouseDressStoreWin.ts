/** The room's store: nine offers for decoration points, until midnight or until the player asks for others. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_HouseDressStoreWin } from '../../ui/HouseDress/UI_HouseDressStoreWin.ts'
import { mainData } from '../main/mainData.ts'
import { HouseDressCtrl } from './HouseDressCtrl.ts'
import { HouseDressData } from './HouseDressData.ts'

export class HouseDressStoreWin extends BaseWindow<WinType.HouseDressStoreWin, UI_HouseDressStoreWin> {
  protected override doInitRes() {
    this.initRes(UI_HouseDressStoreWin.URL)
  }

  protected override doInit() {
    const view = UI_HouseDressStoreWin.create()
    this.contentPane = view
    view.m_btnClose.onTap = () => this.hide()
    view.m_btnRefresh.onTap = singleTap(this, () => this.changeOffers())
    view.m_listStore.renderItem = (index, item) => {
      const row = HouseDressData.getStoreList()[index]
      item.setData(row.list, view.m_desc)
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.HouseDressUpdateStore, this.doRefresh, this)
    EventManager.regEvent(EventType.HouseDressUpdataData, this.doRefresh, this)
    // The points have grown since the village was entered.
    HouseDressCtrl.requestDectData()
    this.doRefresh()
  }

  protected override doRefresh() {
    const { m_listStore, m_txtCozy, m_btnRefresh, m_txtTime } = this.contentPane
    m_listStore.numItems = HouseDressData.getStoreList().length
    m_txtCozy.text = String(HouseDressData.dectValue)
    const price = HouseDressData.getRefreshConsume()
    m_btnRefresh.enabled = HouseDressData.canRefresh()
    m_btnRefresh.m_ctrlState.selectedPage = price?.itemNum === 0 ? 'free' : 'money'
    m_btnRefresh.m_money.url = price ? mainData.getItemSmallIcon(price.itemNo) : ''
    m_btnRefresh.title = String(price?.itemNum ?? '')
    const renew = () => HouseDressCtrl.requestDectData()
    TimeManager.countdown(m_txtTime, this, TimeManager.today.end, 1, undefined, renew)
  }

  protected override doHide() {
    HouseDressCtrl.showMain()
  }

  private changeOffers() {
    const price = HouseDressData.getRefreshConsume()
    if (!price || !HouseDressData.canRefresh()) return
    const count = price.itemNum - mainData.getMyItemCount(price.itemNo)
    if (count > 0) UIManager.openWin(WinType.LackTipsWin, { type: price.itemNo, count })
    else HouseDressCtrl.requestDectRefresh()
  }
}
