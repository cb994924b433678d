/** The gift packs that are on offer to the player for a time. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { WinType } from '../../core/Define.ts'
import { TimeManager } from '../../core/TimeManager.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.GiftBagWin]: { type: 'all' }
  }
}

type Timegift = Proto.Timegift.Timegift

class GiftBags {
  private readonly bags = new Map<number, Timegift>()

  init() {
    this.bags.clear()
  }

  updataGiftBagData(list: readonly Timegift[]) {
    for (const bag of list) this.bags.set(bag.id, bag)
  }

  haveGiftBag() {
    return this.getMinBagTime() > 0
  }

  /** When the first of the running offers ends; 0 for none. */
  getMinBagTime() {
    const ends = [...this.bags.values()].map(bag => bag.time).filter(end => end > TimeManager.serverTime)
    return ends.length > 0 ? Math.min(...ends) : 0
  }
}

export const GiftBagData = new GiftBags()
