/** The gift packs that are on offer to the player for a time. */
import type { Proto } from '../../../proto/generated/Proto.ts'

type Timegift = Proto.Timegift.Timegift

class GiftBags {
  private readonly bags = new Map<number, Timegift>()

  init() {
    this.bags.clear()
  }

  updataGiftBagData(list: readonly Timegift[]) {
    for (const bag of list) this.bags.set(bag.id, bag)
  }

  getGiftBagByID(id: number) {
    return this.bags.get(id)
  }
}

export const GiftBagData = new GiftBags()
