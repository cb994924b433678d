/** Fills the part that all gift windows share: what the offer brings, and the button that buys it. */
import { singleTap } from '../../core/singleTap.ts'
import { Utils } from '../../core/Utils.ts'
import type { List } from '../../gui/index.ts'
import type { UI_Button } from '../../ui/Common/UI_Button.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import type { ItemGrid } from '../common/ItemGrid.ts'
import { mallCtrl } from './mallCtrl.ts'
import { mallData } from './mallData.ts'

interface OfferView {
  m_list: List<ItemGrid>
  m_desc: CommonItemDesc
  m_btnBuy: UI_Button
}

export function showOffer({ m_list, m_desc, m_btnBuy }: OfferView, rechargeId: number) {
  const { reward = [], money = 0 } = mallData.getRechargeCfg(rechargeId) ?? {}
  m_list.renderItem = (index, cell) => {
    const { id, num } = reward[index]
    cell.setItemByItemNo(id, num)
    Utils.showItemInfo(cell, m_desc, id)
  }
  m_list.numItems = reward.length
  m_btnBuy.m_title.setValues({ cost: money })
  m_btnBuy.touchable = true
  m_btnBuy.onTap = singleTap(m_btnBuy, () => {
    m_btnBuy.touchable = false
    mallCtrl.reqRecharge(rechargeId, () => {
      m_btnBuy.touchable = true
    })
  })
}
