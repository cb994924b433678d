/** Pedlars: each stays at the tea booth until he gets his goods or is sent away. */
import type { Feature } from '../../game/Feature.ts'
import type { Player } from '../../game/Player.ts'
import { boothOf } from './boothOf.ts'
import { deals } from './deals.ts'
import { refills, regainEnergy } from './energy.ts'
import { fillSlots } from './visitors.ts'

function catchUp(player: Player, until: number) {
  regainEnergy(player, until)
  fillSlots(player, until)
}

export const pedlar: Feature = {
  catchUp,

  newDay(player) {
    Object.assign(boothOf(player), { recoverTimes: 0, freeRecoverTimes: 0 })
  },

  playerInfo(player) {
    const { energy, recoverTimes, freeRecoverTimes, pedlarList, cdList } = boothOf(player)
    return { pedlarData: { energy, recoverTimes, freeRecoverTimes, pedlarList, cdList } }
  },

  on: {
    levelReached: player => fillSlots(player, player.now),
    buildingFinished: player => catchUp(player, player.now),
  },

  handlers: { ...deals, ...refills },
}
