/** The pieces of one kind: the chosen one is tried out in the room, and taken or bought. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_HouseDressLayoutWin } from '../../ui/HouseDress/UI_HouseDressLayoutWin.ts'
import { HouseDressCtrl } from './HouseDressCtrl.ts'
import { HouseDressData } from './HouseDressData.ts'
import { moneyIcon } from './HouseDressLayoutItem.ts'

export class HouseDressLayoutWin extends BaseWindow<WinType.HouseDressLayoutWin, UI_HouseDressLayoutWin> {
  protected override doInitRes() {
    this.initRes(UI_HouseDressLayoutWin.URL)
  }

  protected override doInit() {
    const view = UI_HouseDressLayoutWin.create()
    this.contentPane = view
    view.m_btnCancel.onTap = () => this.hide()
    view.m_btnSave.onTap = view.m_btnSave3.onTap = singleTap(this, () => this.save())
    view.m_listLayout.renderItem = (index, cell) => {
      cell.setData(this.pieces[index])
      cell.m_ctrlSelect.selectedPage = this.pieces[index] === this.selected ? 'select' : 'unselect'
    }
    view.m_listLayout.onItemTap = (_, index) => this.choose(this.pieces[index])
  }

  protected override doShown() {
    EventManager.regEvent(EventType.HouseDressUpdataData, bought => this.onNews(bought), this)
    this.refresh()
  }

  protected override doRefresh() {
    this.refresh()
  }

  protected override doHide() {
    HouseDressCtrl.showMain()
    HouseDressData.tried = 0
    EventManager.sendEvent(EventType.HouseDressChangeFurniture, HouseDressData.getTempUseList())
    EventManager.sendEvent(EventType.HouseDressLayoutClose, { type: this.params.type })
  }

  private get pieces() {
    return HouseDressData.getDecorationCfgData(this.params.type)
  }

  /** As it stands in the room; 0 for none. */
  private get selected() {
    return HouseDressData.getTempUseByType(this.params.type) ?? 0
  }

  private refresh() {
    const { m_listLayout, m_ctrlCount, m_ctrlBtn, m_btnSave } = this.contentPane
    m_listLayout.numItems = this.pieces.length
    m_ctrlCount.selectedPage = this.pieces.length <= 3 ? '3' : 'other'
    const piece = HouseDressData.getDecorationCfgs(this.selected)
    m_ctrlBtn.selectedPage = 'none'
    if (!piece) return
    if (HouseDressData.isMyOwnDecoration(piece.id)) m_ctrlBtn.selectedPage = 'normal'
    else if (HouseDressData.cozy >= piece.needcozy) m_ctrlBtn.selectedPage = 'needMoney'
    m_btnSave.m_money.url = moneyIcon(piece)
    m_btnSave.title = formatNumber(piece.price, true, false)
  }

  private choose(id: number) {
    HouseDressData.tried = id
    EventManager.sendEvent(EventType.HouseDressChangeOneFurniture, id)
    SoundManager.play('All', 'btn', 'click')
    this.refresh()
  }

  private save() {
    const { selected } = this
    if (!selected) return
    if (!HouseDressData.isMyOwnDecoration(selected)) return HouseDressCtrl.buy(selected)
    HouseDressData.updateTempUseMap(selected)
    EventManager.sendEvent(EventType.HouseDressShowLayoutEffect, { id: selected })
    this.hide()
  }

  /** A purchase of this kind is done; any other news may have changed what is owned. */
  private onNews(bought?: { buy: number }) {
    if (bought && this.pieces.includes(bought.buy)) this.hide()
    else this.refresh()
  }
}
