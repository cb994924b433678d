/** The gift bags that are on offer to the player for a time. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import type { WinType } from '../../core/Define.ts'
import { TimeManager } from '../../core/TimeManager.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.GiftBagWin]: ({ type: 'all' } | { type: 'single'; bagId: number }) & AutoOpen
  }
}

export type Timegift = Proto.Timegift.Timegift

class GiftBags {
  private readonly bags = new Map<number, Timegift>()

  init() {
    this.bags.clear()
  }

  /** All that there are. */
  updataGiftBagData(list: readonly Timegift[]) {
    this.bags.clear()
    for (const bag of list) this.addGiftBag(bag)
  }

  addGiftBag(bag: Timegift) {
    this.bags.set(bag.id, bag)
  }

  deleteGiftBag(id: number) {
    this.bags.delete(id)
  }

  getLimitTimeGiftConf(id: number) {
    return ConfigManager.getConfigByKey('LimitTimeGift', id)
  }

  /** Also one whose time is over. */
  getGiftBagByID(id: number) {
    return this.bags.get(id)
  }

  getGiftBagList() {
    return [...this.bags.values()].filter(bag => bag.time > TimeManager.serverTime)
  }

  haveGiftBag() {
    return this.getGiftBagList().length > 0
  }

  /** When the first of the running offers ends; 0 for none. */
  getMinBagTime() {
    return this.haveGiftBag() ? Math.min(...this.getGiftBagList().map(bag => bag.time)) : 0
  }
}

export const GiftBagData = new GiftBags()
