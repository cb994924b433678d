/** One piece of a kind: owned, for sale, or waiting for more comfort. */
import type { MainHouseDecorationRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_HouseDressLayoutItem } from '../../ui/HouseDress/UI_HouseDressLayoutItem.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { HouseDressData } from './HouseDressData.ts'
import { HOUSE_DRESS_FURNITURE_ICON_PATH, HouseDressMoneyType } from './HouseDressDefine.ts'

export class HouseDressLayoutItem extends BaseComp(UI_HouseDressLayoutItem) {
  setData(id: number) {
    const piece = HouseDressData.getDecorationCfgs(id)
    if (!piece) return
    this.m_loaderIcon.url = HOUSE_DRESS_FURNITURE_ICON_PATH + piece.icon
    this.m_loaderMoney.url = moneyIcon(piece)
    this.m_txtNeedCozy.text = `+${piece.cozy}`
    this.m_txtCoin.text = formatNumber(piece.price, true, false)
    this.m_txtNeedCozy2.setValues({ cozy: piece.needcozy })
    this.m_ctrlBought.selectedPage = HouseDressData.cozy >= piece.needcozy ? 'canBuy' : 'not'
    if (HouseDressData.isMyOwnDecoration(id)) this.m_ctrlBought.selectedPage = 'bought'
  }
}

export const moneyIcon = ({ money_type }: MainHouseDecorationRow) =>
  mainData.getItemSmallIcon(money_type === HouseDressMoneyType.Diamond ? DIAMOND_ITEM_ID : GOLD_ITEM_ID)
