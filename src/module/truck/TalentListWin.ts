/** Chooses the card that rides with an order, or nobody. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { once } from '../../core/singleTap.ts'
import { UI_TalentListWin } from '../../ui/Truck/UI_TalentListWin.ts'
import type { Card } from '../card/cardDefine.ts'
import { listTalents } from './TalentListItem2.ts'
import { TruckCtrl } from './TruckCtrl.ts'
import { TruckData } from './TruckData.ts'

export class TalentListWin extends BaseWindow<WinType.TalentListWin, UI_TalentListWin> {
  protected override doInitRes() {
    this.initRes(UI_TalentListWin.URL)
  }

  protected override doInit() {
    const view = UI_TalentListWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_itemNoAppoint.onTap = () => this.takeOff()
  }

  protected override doShown() {
    const { m_list, m_desc, m_itemNoAppoint } = this.contentPane
    m_itemNoAppoint.m_ctrlState.selectedPage = 'noOne'
    const cards = TruckData.getTruckCanAppiontCards()
    const { comesBack } = this
    listTalents(m_list, { cards, tip: m_desc, comesBack, choose: card => this.appoint(card) })
  }

  protected override doRefresh() {
    this.doShown()
  }

  private appoint({ onlyId }: Card) {
    const { mapId, orderId } = this.params
    once(this, () => {
      TruckCtrl.requestTruckAssignCard(mapId, orderId, onlyId)
      this.hide()
    })
  }

  private takeOff() {
    const { mapId, orderId } = this.params
    once(this, () => {
      if (TruckData.getOrderData(mapId, orderId)?.cardId) TruckCtrl.requestTruckCancelCard(mapId, orderId)
      this.hide()
    })
  }
}
