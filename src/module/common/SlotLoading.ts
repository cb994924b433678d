/** How one slot of a lorry or wagon is loaded: from the storehouse, or with what is missing bought for an agreed price. */
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once, singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Button, Component, Controller, TextView, View } from '../../gui/index.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'
import type { ItemGrid } from './ItemGrid.ts'
import type { LackItemGrid } from './LackItemGrid.ts'
import { Shortfall } from './Shortfall.ts'
import { affordsDiamonds, confirmSpending } from './spendDiamonds.ts'

interface LoadingView {
  m_ctrlStatus: Controller<'enough' | 'notEnough'>
  m_txtName: TextView
  m_leftItem: Component & { m_lackGrid: LackItemGrid }
  m_rightItem: ItemGrid
  m_btnPutIn: View
  m_btnBuy: Button & { m_gold_num: TextView; m_ctrlColor: Controller<'white' | 'red'> }
}

interface Loading {
  /** Sends the request; `diamonds` is what the player has read on the button. */
  load(diamonds: number): void
  /** Closes the window: the diamonds don't suffice, or the player goes to where the goods are made. */
  leave(): void
  /** The window with the orders, which closes too when that place has been found. */
  orders: WinType
}

export class SlotLoading {
  private readonly need = new Shortfall()

  constructor(
    private readonly view: LoadingView,
    private readonly loading: Loading,
  ) {
    view.m_btnPutIn.onTap = singleTap(this, () => loading.load(0))
    view.m_btnBuy.onTap = singleTap(this, () => this.buy())
    view.m_leftItem.m_lackGrid.jumpBeforeCallback = () => loading.leave()
    view.m_leftItem.m_lackGrid.afterCallback = () => UIManager.closeWin(loading.orders)
  }

  /** At each showing of the window; the listeners end with its own. */
  listen(refresh: () => void, window: object) {
    for (const change of [EventType.updateStorehouseData, EventType.UpdataBagItem, EventType.DiamondChange] as const) {
      EventManager.regEvent(change, refresh, window)
    }
  }

  /** Shows the goods, and beside them what `paid` of them are worth: the missing ones, or all. */
  show({ itemNo, itemNum }: { itemNo: number; itemNum: number }, paid: 'missing' | 'all') {
    const { view, need } = this
    const item = mainData.getItemConf(itemNo)!
    need.itemNo = itemNo
    need.needed = itemNum
    view.m_txtName.text = item.name
    view.m_ctrlStatus.selectedPage = need.missing > 0 ? 'notEnough' : 'enough'
    view.m_leftItem.m_lackGrid.setItem(itemNo, itemNum, false, true)
    view.m_rightItem.setItemByItemNo(GOLD_ITEM_ID, item.price * (paid === 'all' ? itemNum : need.missing))
    view.m_rightItem.itemName = ''
    view.m_btnBuy.enabled = item.diamond.length > 0
    view.m_btnBuy.m_gold_num.text = need.price
    view.m_btnBuy.m_ctrlColor.selectedPage = mainData.getCurDiamond() >= need.price ? 'white' : 'red'
  }

  private buy() {
    const { price } = this.need
    if (price === 0) return this.loading.load(0)
    if (affordsDiamonds(price)) confirmSpending(() => once(this.need, () => this.loading.load(price)))
    else this.loading.leave()
  }
}
