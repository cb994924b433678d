/** The shop's own goods, for diamonds or an advertisement; some are free for the first time on a day. */
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { MallPay, mallAmount } from '../../rules/mall.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { mainHouseLevel } from './building/village.ts'

const FREE_GOODS = setting('freeGoods')

const mallOf = rolePart<{ boughtToday: Record<number, number> }>('mall', () => ({ boughtToday: {} }))

export const isFreeGood = (player: Player, id: number) => FREE_GOODS.includes(id) && !mallOf(player).boughtToday[id]

export const mall: Feature = {
  newDay(player) {
    mallOf(player).boughtToday = {}
  },

  handlers: {
    MallData: player => ({
      buyList: Object.entries(mallOf(player).boughtToday).map(([id, num]) => ({ id: Number(id), num })),
    }),

    MallBuy(turn, { id, num }) {
      const good = tables.Mall[id]
      if (!good || good.type === MallPay.Recharge || num < 1) throw new Refusal('notForSale')
      const isForAd = good.type === MallPay.Advertisement
      if (isForAd && !turn.ad) throw new Refusal('needsAd')
      // One advertisement pays for one purchase, whatever the client asks.
      if (turn.ad && (!isForAd || num > 1)) throw new Refusal('notForSale')
      const { boughtToday } = mallOf(turn)
      const bought = (boughtToday[id] ?? 0) + num
      if (good.limit > 0 && bought > good.limit) throw new Refusal('soldOut')
      if (!isForAd) turn.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: good.diamond * num }], { orRefuse: 'diamonds' })
      turn.give([{ itemNo: good.item, itemNum: mallAmount(good, mainHouseLevel(turn)) * num }])
      boughtToday[id] = bought
      return { id, num }
    },
  },
}
