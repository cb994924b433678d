/** A kite with a gift in a visited village: a tap asks for the gift, and the kite goes when that has been given. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { friendManorCtrl } from '../../module/friendManor/friendManorCtrl.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { mapCtrl } from '../mapCtrl.ts'
import { BaseUI } from './BaseUI.ts'
import type { UIParams, UIType } from './uiDefine.ts'

export class GiftUI extends BaseUI<UIParams[UIType.GiftUI]> {
  private _giftObjID = 0
  private _rewardID = 0

  protected override _onLoad() {
    this._giftObjID = this.params.objectID
    this._rewardID = this.params.giftID
    this.uiNode.on('click', () => this.draw())
    EventManager.sendEvent(EventType.GuideTargetShown)
  }

  private draw() {
    Log.log('领取庄园礼包')
    friendManorCtrl.reqGameVisitDraw(friendManorData.getRoleID(), this._rewardID, () => {
      // The next village may have a kite with the same id by now.
      if (this.isValid) mapCtrl.destroyGiftObject(this._giftObjID)
    })
  }
}
