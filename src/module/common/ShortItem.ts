/** The row of one missing material, with the button that buys the rest. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_ShortItem } from '../../ui/Common/UI_ShortItem.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { Shortfall } from './Shortfall.ts'

export class ShortItem extends BaseComp(UI_ShortItem) {
  readonly #need = new Shortfall()

  protected override doInit() {
    this.m_buy.m_loaderIcon.url = mainData.getItemSmallIcon(DIAMOND_ITEM_ID)
    this.m_buy.onTap = () => this.#need.buy()
  }

  init(itemNo: number, needed: number) {
    // `Object.assign` fills the one `Shortfall` of this row and returns it, so the getters are
    // read after both fields are set. With 10 held of 30 needed, `missing` is 20. These are values
    // of this moment, while a tap on the button reads `#need` afresh.
    const { missing, counter, price } = Object.assign(this.#need, { itemNo, needed })
    this.m_itemIcon.itemId = itemNo
    this.m_itemType.selectedPage = itemNo === GOLD_ITEM_ID ? 'gold' : 'other'
    this.m_is_enough.selectedPage = missing > 0 ? 'no' : 'yes'
    this.m_txtLack.text = this.m_txtNum.text = counter
    this.m_name.text = mainData.getItemConf(itemNo)?.name ?? ''
    this.m_buy.m_txtNeedCount.text = price
    // The price is 0 when nothing is missing as well as for goods that diamonds don't buy.
    this.m_buy.visible = price > 0 && mainData.canUseDiamondBuy()
  }
}
