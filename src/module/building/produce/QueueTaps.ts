/** What a tap on a place of the queue does: it speeds up, cancels, or offers one more place. */
import { CSProtos } from '../../../../proto/generated/ProtoDefine.ts'
import { UNLOCK_SLOT_ITEM_ID } from '../../../../rules/items.ts'
import { WinType } from '../../../core/Define.ts'
import { NetManger } from '../../../core/NetManger.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { ProductQueueType } from '../../../map/build/buildDefine.ts'
import { AccelerateType } from '../../accelerate/AccelerateDefine.ts'
import { GiftBagCtrl } from '../../giftBag/GiftBagCtrl.ts'
import { GuideData } from '../../guide/GuideData.ts'
import { mainData } from '../../main/mainData.ts'
import { BuildingCtrl } from '../BuildingCtrl.ts'
import type { BuildingProduceComp } from '../BuildingProduceComp.ts'
import { slotPriceOf } from './slotPriceOf.ts'

/** The kind of timed offer that a lacking item may start. */
const ITEM_OFFER = 13
const DOUBLE_TAP_MS = 500

export class QueueTaps {
  private cancelled = { index: -1, at: -Infinity }

  constructor(private readonly panel: BuildingProduceComp) {}

  tap(index: number) {
    const { buildId, curState, queueData, hint } = this.panel
    const place = queueData[index]
    if (index === 0 && curState === ProductQueueType.producing) {
      UIManager.openWin(WinType.AccelerateNWin, { type: AccelerateType.Produce, buildID: buildId })
    } else if (!GuideData.guideFinish || !place) return
    else if (!place.unlock) offerPlace(buildId)
    else if (!place.productNo) hint.show()
    else if (index > 0) this.cancel(index)
  }

  /** The jobs behind a cancelled one move up, so a second tap would cancel one that the player did not mean. */
  private cancel(index: number) {
    const isDoubleTap = index === this.cancelled.index && performance.now() - this.cancelled.at < DOUBLE_TAP_MS
    if (isDoubleTap || NetManger.isAwaiting(CSProtos.CancelProductQueue)) return
    this.cancelled = { index, at: performance.now() }
    BuildingCtrl.CancelProductQueue(this.panel.buildId, index + 1)
  }
}

function offerPlace(buildId: number) {
  const price = slotPriceOf(buildId)
  if (!price) return
  if (mainData.getMyItemCount(price.id) >= price.num) {
    UIManager.openWin(WinType.UnlockProductSlotWin, { costNums: price.num, buildId })
  } else {
    UIManager.openWin(WinType.LackTipsWin, { type: price.id })
    GiftBagCtrl.reqTimegiftTrigger(ITEM_OFFER, UNLOCK_SLOT_ITEM_ID)
  }
}
