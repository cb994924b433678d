/** What is missing of one needed item, always by the amount held now, and the purchase of it with diamonds. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import { WinType } from '../../core/Define.ts'
import { LocalData } from '../../core/LocalData.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { missingGoodsPrice } from '../../rules/missingGoodsPrice.ts'
import { BagCtrl } from '../bag/BagCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID } from '../main/mainDefine.ts'

export class Shortfall {
  itemNo = 0
  needed = 0
  /** Until the answer the amount held is old, and a second tap would buy the same again. */
  private isBuying = false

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
    if (this.isBuying || missing === 0 || !canPay(this.price)) return
    // Goods may arrive while the question is open, and the cell may be refilled: never more than was agreed to.
    const callback = () => this.send(itemNo, Math.min(missing, needed - mainData.getMyItemCount(itemNo)), onReply)
    if (LocalData.user.payTip) UIManager.openWin(WinType.CommonUseTipsWin, { callback })
    else callback()
  }

  private send(itemNo: number, count: number, onReply?: () => void) {
    if (this.isBuying || count <= 0 || !canPay(priceOf(itemNo, count))) return
    this.isBuying = true
    const release = () => {
      this.isBuying = false
    }
    const done = () => {
      release()
      onReply?.()
    }
    BagCtrl.reqPackBuyItem(itemNo, count, done, release)
  }
}

const priceOf = (id: number, num: number) =>
  missingGoodsPrice(ConfigManager.getConfig('Item') ?? {}, [{ id, num }], () => 0)

/** If not, the player is told. */
function canPay(price: number) {
  const count = price - mainData.getCurDiamond()
  if (count > 0) UIManager.openWin(WinType.LackTipsWin, { type: DIAMOND_ITEM_ID, count })
  return count <= 0
}
