/** The energy that price rises spend. It comes back with time, and by refills. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../../rules/items.ts'
import { refillPrice } from '../../../rules/pedlar.ts'
import { setting } from '../../../tables/setting.ts'
import { tables } from '../../../tables/tables.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { mainHouseOf } from '../building/village.ts'
import { boothOf } from './boothOf.ts'

/** Refills of the energy: one a day is free, others take an advertisement, the refill item or diamonds. */
export const refills: Handlers = {
  PedlarRecover(turn) {
    refill(turn)
    if (!turn.ad) pay(turn)
    return { recoverTimes: boothOf(turn).recoverTimes }
  },

  PedlarFreeRecover(player) {
    const booth = boothOf(player)
    if (booth.freeRecoverTimes > 0) throw new Refusal('usedUp')
    refill(player)
    return { freeRecoverTimes: ++booth.freeRecoverTimes }
  },
}

function refill(player: Player) {
  if (missingEnergy(player) === 0) throw new Refusal('full')
  changeEnergy(player, setting('pedlarRefillEnergy'))
}

function pay(player: Player) {
  const itemNo = setting('pedlarRefillItem')
  if (player.count(itemNo) > 0) return player.take([{ itemNo, itemNum: 1 }])

  const booth = boothOf(player)
  const prices = setting('pedlarRefillPrices')
  if (booth.recoverTimes >= prices.length) throw new Refusal('usedUp')
  const price = refillPrice(prices, booth.recoverTimes++)
  player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price }], { orRefuse: 'diamonds' })
}

/** Refills can pass the cap; then this is 0 too. */
export function missingEnergy(player: Player) {
  return Math.max(0, tables.MainHouse[mainHouseOf(player).buildNo].energy - boothOf(player).energy)
}

export function changeEnergy(player: Player, change: number) {
  const booth = boothOf(player)
  booth.energy += change
  if (change !== 0) player.push(SCProtos.PedlarEnergy, { energy: booth.energy })
  if (missingEnergy(player) === 0) booth.nextEnergyAt = 0
  else booth.nextEnergyAt ||= player.now + secondsPerPoint()
}

/** Also starts the clock when the cap has risen above a full bar. */
export function regainEnergy(player: Player, until: number) {
  const booth = boothOf(player)
  const isDue = booth.nextEnergyAt > 0 && booth.nextEnergyAt <= until
  const points = isDue ? 1 + Math.floor((until - booth.nextEnergyAt) / secondsPerPoint()) : 0
  booth.nextEnergyAt += points * secondsPerPoint()
  changeEnergy(player, Math.min(points, missingEnergy(player)))
}

const secondsPerPoint = () => setting('pedlarSecondsPerEnergy')
