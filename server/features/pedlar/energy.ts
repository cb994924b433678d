/** The energy that price rises spend. It comes back with time, up to what the main house allows. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { PEDLAR_SETTING } from '../../../rules/pedlar.ts'
import { setting } from '../../../tables/data/settings.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { mainHouseOf } from '../building/village.ts'
import { boothOf } from './boothOf.ts'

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

const secondsPerPoint = () => setting(PEDLAR_SETTING.secondsPerEnergy)[0]
