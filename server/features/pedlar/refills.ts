/** Refills of the energy: one a day is free, others take an advertisement, the refill item or diamonds. */
import { DIAMOND_ITEM_ID } from '../../../rules/items.ts'
import { PEDLAR_SETTING, refillPrice } from '../../../rules/pedlar.ts'
import { setting } from '../../../tables/data/settings.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { boothOf } from './boothOf.ts'
import { changeEnergy, missingEnergy } from './energy.ts'

/**
 * Both handlers refill the same amount of energy, taken from the settings, and differ in how it is
 * paid for. They share `refill`, which refuses at full energy before anything is charged.
 * `PedlarRecover` then goes on to `pay`, unless the turn carries an advertisement. The booth keeps
 * a separate counter for each handler.
 */
const CODE = { usedUp: 1, full: 2, diamonds: 3 }

export const refills: Handlers = {
  PedlarRecover(turn) {
    refill(turn)
    if (!turn.ad) pay(turn)
    return { recoverTimes: boothOf(turn).recoverTimes }
  },

  PedlarFreeRecover(player) {
    const booth = boothOf(player)
    if (booth.freeRecoverTimes > 0) throw new Refusal(CODE.usedUp)
    refill(player)
    return { freeRecoverTimes: ++booth.freeRecoverTimes }
  },
}

function refill(player: Player) {
  if (missingEnergy(player) === 0) throw new Refusal(CODE.full)
  changeEnergy(player, setting(PEDLAR_SETTING.refillEnergy)[0])
}

function pay(player: Player) {
  const [itemNo] = setting(PEDLAR_SETTING.refillItem)
  // A held refill item is used first, and ends the payment here: neither `recoverTimes` nor the
  // price list is touched.
  if (player.count(itemNo) > 0) return player.take([{ itemNo, itemNum: 1 }])

  const booth = boothOf(player)
  const prices = setting(PEDLAR_SETTING.refillPrices)
  if (booth.recoverTimes >= prices.length) throw new Refusal(CODE.usedUp)
  // The count before this purchase selects the price, and then rises. With three prices, counts 0,
  // 1 and 2 can buy, and 3 is refused above.
  const price = refillPrice(prices, booth.recoverTimes++)
  player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price }], { orRefuse: CODE.diamonds })
}
