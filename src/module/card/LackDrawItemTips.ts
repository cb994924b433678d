/** Offers the missing draw items for vouchers. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_LackDrawItemTips } from '../../ui/Card/UI_LackDrawItemTips.ts'
import { BagCtrl } from '../bag/BagCtrl.ts'
import { priceOf } from '../common/Shortfall.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { DRAW_CARD_ITEM_ID } from './cardDefine.ts'
import { drawTap } from './drawing.ts'

export class LackDrawItemTips extends BaseWindow<WinType.LackDrawItemTips, UI_LackDrawItemTips> {
  protected override doInitRes() {
    this.initRes(UI_LackDrawItemTips.URL)
  }

  protected override doInit() {
    const view = UI_LackDrawItemTips.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_cancelBtn.onTap = () => this.hide()
    view.m_bugItemBtn.onTap = drawTap(() => this.buy())
  }

  protected override doShown() {
    this.contentPane.m_offer.text = CommonText.Card.lackCalls.format(this.params)
    this.contentPane.m_needDiamond.text = `${this.price}`
  }

  private get price() {
    return priceOf(DRAW_CARD_ITEM_ID, this.params)
  }

  private buy() {
    if (mainData.getCurDiamond() < this.price) toast(CommonText.Tips.diamondLack)
    else BagCtrl.reqPackBuyItem(DRAW_CARD_ITEM_ID, this.params)
    this.hide()
  }
}
