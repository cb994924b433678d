/** What the player has bought for money, and the orders for more. */
import { Purchases } from '../../../rules/Purchases.ts'
import type { Feature } from '../../game/Feature.ts'
import { itemsOf } from '../../game/items.ts'
import { Refusal } from '../../Refusal.ts'
import { offerOf, PURCHASE, purchaseData, sell, timesBought } from './offers.ts'
import { openOrder } from './orders.ts'
import { drawWeekGift, renewWeekGifts } from './weekGifts.ts'

const UNKNOWN_OFFER = 1

/** Rows of `Recharge`. The client must hear of both, owned or not. */
const MONTHLY_CARDS = [10, 12]

sell({
  sells: row => MONTHLY_CARDS.includes(row.id),
  data: () => ({ mcardInfo: MONTHLY_CARDS.map(mcardType => ({ mcardType })) }),
})

/** Diamond packs: the first of each size is doubled, later ones bring a little more. */
sell({
  sells: row => row.first_reward.length > 0,
  credit(player, row) {
    const extra = timesBought(player, row.id) === 0 ? row.first_reward : row.reward_ex
    player.give(itemsOf([...row.reward, ...extra]))
  },
})

export const recharge: Feature = {
  newDay: renewWeekGifts,

  handlers: {
    RechargeData: purchaseData,

    /** Without a service that confirms payments, an app would charge and never deliver. */
    RechargeOrder(player, { id }) {
      if (player.purchases !== Purchases.app) throw new Refusal(PURCHASE.noPayments)
      const row = offerOf(id)
      if (!row) throw new Refusal(UNKNOWN_OFFER)
      return { id, orderNo: openOrder(player, row) }
    },

    RechargeWeekDraw(player, { id }) {
      drawWeekGift(player, id)
      return {}
    },
  },
}
