/** Sells a building the next slot of its queue. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { nextSlotCost } from '../../../rules/production.ts'
import { itemsOf } from '../../game/itemsOf.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { rowOf } from '../building/village.ts'
import { standingBuilding } from './standingBuilding.ts'

/**
 * Declares the happening that reports a new slot, and sells that slot. The current `queueLimit`
 * decides the cost, and no cost means that no slot is left to buy. The limit rises only after the
 * payment, and `addJob` compares the queue's length with it: raised from 3 to 4, it lets a fourth
 * job in. Queue and box stay as they are, so nothing needs settling.
 */
declare module '../../game/Happenings.ts' {
  interface Happenings {
    slotUnlocked: { buildId: number; kind: number }
  }
}

const CODE = { noBuilding: 1, noFurtherSlot: 2, vouchers: 3, underWork: 4 }

export function unlockSlot(player: Player, { buildId }: Proto.Building.C2G_BuildUnlockProductSlot) {
  const building = standingBuilding(player, buildId, CODE)
  const row = rowOf(building)
  const cost = nextSlotCost(row, building.queueLimit)
  if (!cost) throw new Refusal(CODE.noFurtherSlot)
  player.take(itemsOf([cost]), { orRefuse: CODE.vouchers })
  building.queueLimit++
  player.emit('slotUnlocked', { buildId, kind: row.building })
  return { buildData: building }
}
