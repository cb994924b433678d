/** Offers a train's reward as it is, or doubled for diamonds. Whether they suffice is left to the server. */
import { doublingPrice } from '../../../rules/train.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_ADDoubleWin } from '../../ui/Common/UI_ADDoubleWin.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID } from '../main/mainDefine.ts'
import { TrainData } from '../train/TrainData.ts'
import type { ItemGrid } from './ItemGrid.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.ADDoubleWin]: DoublingParams
  }
}

enum AdDounbleType {
  Ad = 0,
  diamond = 1,
}

/** The rows of the table of that name. */
enum DoubleCost {
  Pedlar = 1,
  Truck = 2,
  Train = 3,
}

interface DoublingParams {
  items?: readonly { itemNo: number; itemNum: number }[]
  type?: AdDounbleType
  /** Takes the reward as it is. */
  callback1?: () => void
  /** Takes it doubled. */
  callback2?: () => void
  /** The buttons leave the window open. */
  notHide?: boolean
}

const IN_A_ROW = 4

export class ADDoubleWin extends BaseWindow<WinType.ADDoubleWin, UI_ADDoubleWin> {
  protected override doInitRes() {
    this.initRes(UI_ADDoubleWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_ADDoubleWin.create()
    this.addBlackBg()
    const { m_btnGet, m_btnDiamond, m_listItem } = this.contentPane
    m_btnGet.onTap = singleTap(this, () => this.take(this.params.callback1))
    m_btnDiamond.onTap = singleTap(this, () => this.take(this.params.callback2))
    m_listItem.renderItem = (index, cell) => this.renderItem(index, cell)
  }

  protected override doShown() {
    const { items, type } = this.params
    const { m_desc, m_ctrlState, m_ctrlBtn, m_listItem, m_btnDiamond } = this.contentPane
    m_desc.visible = false
    m_ctrlState.selectedPage = items ? 'item' : 'none'
    m_listItem.columns = Math.min(items?.length || 1, IN_A_ROW)
    m_listItem.numItems = items?.length ?? 0
    m_ctrlBtn.selectedPage = type === AdDounbleType.Ad ? 'ad' : 'diamond'
    const prices = mainData.getDoubleCfg(DoubleCost.Train)
    m_btnDiamond.m_loaderIcon.url = mainData.getItemIcon(DIAMOND_ITEM_ID) ?? ''
    m_btnDiamond.title = prices ? `${doublingPrice(prices, TrainData.doubleTimes)}` : ''
  }

  private renderItem(index: number, cell: ItemGrid) {
    const item = this.params.items?.[index]
    if (!item) return
    cell.setItemByItemNo(item.itemNo, item.itemNum)
    Utils.showItemInfo(cell, this.contentPane.m_desc, item.itemNo)
  }

  private take(action?: () => void) {
    action?.()
    if (!this.params.notHide) this.hide()
  }
}
