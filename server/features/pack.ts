/** The `Pack` namespace: selling for coins, buying for diamonds, and a job's materials for an advertisement. */
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID, ItemPackType, missingGoodsPrice } from '../../rules/items.ts'
import { areForOneJob } from '../../rules/production.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Items } from '../game/Inventory.ts'
import { sumUp } from '../game/items.ts'
import type { Player } from '../game/Player.ts'
import { Refusal } from '../Refusal.ts'
import { ownProducts } from './production/askableGoods.ts'

declare module '../game/Happenings.ts' {
  interface Happenings {
    /** What was lacking has been paid with diamonds or an advertisement. */
    missingBought: { itemNo: number }
    goodsSold: { coins: number }
  }
}

export const pack: Feature = {
  handlers: {
    PackSellItem({ count, give, take, emit }, { packType, itemId: itemNo, itemNum }) {
      const item = tables.Item[itemNo]
      if (!item || count(itemNo) === 0) throw new Refusal('noSuchItem')
      if (item.pack_type !== packType) throw new Refusal('elsewhere')
      if (item.price <= 0) throw new Refusal('notForSale')
      if (itemNum < 1) throw new Refusal('count')
      take([{ itemNo, itemNum }], { orRefuse: 'tooFew' })
      const coins = item.price * itemNum
      give([{ itemNo: GOLD_ITEM_ID, itemNum: coins }])
      emit('goodsSold', { coins })
      return {}
    },

    PackBuyItem(turn, wanted) {
      const { give, take, ad } = turn
      if (!(wanted.itemNo in tables.Item)) throw new Refusal('noSuchItem')
      if (wanted.itemNum < 1) throw new Refusal('count')
      const price = missingGoodsPrice(tables.Item, [{ id: wanted.itemNo, num: wanted.itemNum }], () => 0)
      // The timetables of the guided orders cost nothing and sell for a coin: here they would be endless money.
      if (price === 0 || (ad && !isForOneJob([wanted], turn))) throw new Refusal('notForSale')
      if (!ad) take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price }], { orRefuse: 'diamonds' })
      give([wanted])
      turn.emit('missingBought', { itemNo: wanted.itemNo })
      return {}
    },

    PackBuyItemList(turn, { item: wanted }) {
      if (!turn.ad) throw new Refusal('needsAd')
      if (wanted.length === 0 || !wanted.every(({ itemNo }) => isGood(itemNo))) throw new Refusal('noSuchItem')
      const oneOfEach = wanted.map(({ itemNo }) => ({ itemNo, itemNum: 1 }))
      if (!isForOneJob(oneOfEach, turn)) throw new Refusal('noUse')
      if (wanted.some(({ itemNum }) => itemNum < 1) || !isForOneJob(sumUp(wanted), turn)) throw new Refusal('tooMany')
      turn.give(wanted)
      return {}
    },
  },
}

const isGood = (itemNo: number) => tables.Item[itemNo]?.pack_type === ItemPackType.Storehouse

/** The client names what it wants, so a product that the village offers must really need all of it. */
function isForOneJob(wanted: Items, player: Player) {
  const needs = wanted.map(({ itemNo, itemNum }) => ({ id: itemNo, num: itemNum }))
  return areForOneJob(tables.Item, needs, ownProducts(player))
}
