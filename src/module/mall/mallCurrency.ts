/** The player's coins and vouchers in the shop's head. They roll to each new amount. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { dynamicChange, endDynamicChange } from '../../core/text/dynamicChange.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_MallCurrency } from '../../ui/Mall/UI_MallCurrency.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'

/**
 * Shows both balances plainly when the head appears or is refreshed, and rolls them when a change
 * is announced. The labels hold no amounts of their own: each figure is worked out from the
 * balance in mainData.
 */
export class mallCurrency extends BaseComp(UI_MallCurrency) {
  protected override doInit() {
    this.m_goldIcon.url = mainData.getItemSmallIcon(GOLD_ITEM_ID)
    this.m_diamondIcon.url = mainData.getItemSmallIcon(DIAMOND_ITEM_ID)
  }

  protected override doShown() {
    const { m_moneyNums, m_diamondNums } = this
    // The balance already includes the change, so the start is found by taking it off again: 500
    // after a gain of 120 rolls from 380 to 500, and 500 after spending 50 rolls down from 550.
    const roll = (label: typeof m_moneyNums, count: number, change: number) =>
      dynamicChange(label, count - change, count)
    EventManager.regEvent(
      EventType.MoneyChange,
      ({ changeValue }) => roll(m_moneyNums, mainData.getCurGold(), changeValue),
      this,
    )
    EventManager.regEvent(
      EventType.DiamondChange,
      ({ changeValue }) => roll(m_diamondNums, mainData.getCurDiamond(), changeValue),
      this,
    )
    this.doRefresh()
  }

  protected override doRefresh() {
    const { m_moneyNums, m_diamondNums } = this
    // Ends any roll still running, which could otherwise write over the amounts set below.
    for (const label of [m_moneyNums, m_diamondNums]) endDynamicChange(label)
    m_moneyNums.text = formatNumber(mainData.getCurGold(), true)
    m_diamondNums.text = formatNumber(mainData.getCurDiamond(), true)
  }
}
