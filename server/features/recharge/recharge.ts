/** What the player has bought for money, and the orders for more. */
import { Purchases } from '../../../rules/Purchases.ts'
import type { Feature } from '../../game/Feature.ts'
import { itemsOf } from '../../game/items.ts'
import { Refusal } from '../../Refusal.ts'
import { refreshCapacities } from '../building/village.ts'
import './cardGifts.ts'
import { renewLadders } from './ladders.ts'
import { drawMonthlyCard, renewMonthlyCards } from './monthlyCards.ts'
import { offerOf, purchaseData, sell, timesBought } from './offers.ts'
import { openOrder } from './orders.ts'
import { drawWeekGift, renewWeekGifts } from './weekGifts.ts'

/** Diamond packs: the first of each size is doubled, later ones bring a little more. */
sell({
  sells: row => row.first_reward.length > 0,
  credit(player, row) {
    const extra = timesBought(player, row.id) === 0 ? row.first_reward : row.reward_ex
    player.give(itemsOf([...row.reward, ...extra]))
  },
})

export const recharge: Feature = {
  catchUp: renewLadders,

  newDay(player) {
    renewWeekGifts(player)
    renewMonthlyCards(player)
    refreshCapacities(player)
  },

  on: { purchased: refreshCapacities },

  handlers: {
    RechargeData: purchaseData,

    /** Without a service that confirms payments, an app would charge and never deliver. */
    RechargeOrder(player, { id }) {
      if (player.purchases !== Purchases.app) throw new Refusal('noPurchases')
      const row = offerOf(id)
      if (!row) throw new Refusal('noSuchOffer')
      return { id, orderNo: openOrder(player, row) }
    },

    RechargeMcardDraw: (player, { mcardType }) => drawMonthlyCard(player, mcardType),

    RechargeWeekDraw(player, { id }) {
      drawWeekGift(player, id)
      return {}
    },
  },
}
