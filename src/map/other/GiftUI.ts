/** The kite's widget: a tap asks for its gift, and the kite goes when that has been given. */
import { Log } from '../../core/Log.ts'
import { friendManorCtrl } from '../../module/friendManor/friendManorCtrl.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { mapCtrl } from '../mapCtrl.ts'
import { BaseUI } from '../ui/BaseUI.ts'
import type { UIParams, UIType } from '../ui/uiDefine.ts'

export class GiftUI extends BaseUI<UIParams[UIType.GiftUI]> {
  private _giftObjID = 0
  private _rewardID = 0

  protected override _onLoad() {
    this._giftObjID = this.params.objectID
    this._rewardID = this.params.giftID
    this.uiNode.on('click', () => this.draw())
  }

  private draw() {
    Log.log('领取庄园礼包')
    friendManorCtrl.reqGameVisitDraw(friendManorData.getRoleID(), this._rewardID, () => {
      // The next village may have a kite with the same id by now.
      if (this.isValid) mapCtrl.destroyGiftObject(this._giftObjID)
    })
  }
}
