/** The counter of draw items and coins in the windows of cards. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { dynamicChange } from '../../core/text/dynamicChange.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_CardCurrency } from '../../ui/Card/UI_CardCurrency.ts'
import { BagData } from '../bag/BagData.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { DRAW_CARD_ITEM_ID } from './cardDefine.ts'

export class CardCurrency extends BaseComp(UI_CardCurrency) {
  protected override doInit() {
    this.m_icon1.url = mainData.getItemSmallIcon(DRAW_CARD_ITEM_ID) ?? ''
    this.m_icon2.url = mainData.getItemSmallIcon(GOLD_ITEM_ID) ?? ''
  }

  protected override doShown() {
    EventManager.regEvent(EventType.ItemChange, this.showDrawItems, this)
    EventManager.regEvent(EventType.MoneyChange, ({ changeValue }) => this.showCoins(changeValue), this)
    this.doRefresh()
  }

  protected override doRefresh() {
    this.showDrawItems()
    this.showCoins()
  }

  private showDrawItems() {
    this.m_ItemNum1.text = formatNumber(BagData.getItemCountByItemNo(DRAW_CARD_ITEM_ID), true)
  }

  private showCoins(change = 0) {
    const coins = mainData.getCurGold()
    if (change) dynamicChange(this.m_itemNum2, coins - change, coins)
    else this.m_itemNum2.text = formatNumber(coins, true)
  }
}
