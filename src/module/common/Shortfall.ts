/** What is missing of one needed item, always by the amount held now, and the purchase of it with diamonds. */

import { missingGoodsPrice } from '../../../rules/items.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { once } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { BagCtrl } from '../bag/BagCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { affordsDiamonds, confirmSpending } from './spendDiamonds.ts'

export class Shortfall {
  itemNo = 0
  needed = 0

  get owned() {
    return mainData.getMyItemCount(this.itemNo)
  }

  get missing() {
    return Math.max(0, this.needed - this.owned)
  }

  /** 0 for an item that diamonds don't buy. */
  get price() {
    return priceOf(this.itemNo, this.missing)
  }

  /** "10/30" */
  get counter() {
    return `${formatNumber(this.owned, true)}/${formatNumber(this.needed, true)}`
  }

  /** `onReply` also runs after a refusal. */
  buy(onReply?: () => void) {
    const { itemNo, needed, missing } = this
    if (missing === 0 || !affordsDiamonds(this.price)) return
    // Goods may arrive while the question is open, and the cell may be refilled: never more than was agreed to.
    confirmSpending(() => this.send(itemNo, Math.min(missing, needed - mainData.getMyItemCount(itemNo)), onReply))
  }

  private send(itemNo: number, count: number, onReply?: () => void) {
    if (count <= 0 || !affordsDiamonds(priceOf(itemNo, count))) return
    // Until the answer the amount held is old, and a second tap would buy the same again.
    once(this, () => BagCtrl.reqPackBuyItem(itemNo, count, onReply))
  }
}

/** In vouchers, as the server takes them. */
export const priceOf = (id: number, num: number) =>
  missingGoodsPrice(ConfigManager.getConfig('Item') ?? {}, [{ id, num }], () => 0)
