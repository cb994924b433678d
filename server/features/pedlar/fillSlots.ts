/** Sends a pedlar to every slot that is empty and has had its pause. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { makeableGoods } from '../production/makeableGoods.ts'
import { boothOf } from './boothOf.ts'
import { drawPedlar } from './drawPedlar.ts'

export function fillSlots(player: Player, until: number) {
  const booth = boothOf(player)
  let makeable: ReadonlySet<number> | undefined
  for (let id = 1; id <= tables.Level[player.role.record.level].pedlar; id++) {
    if (booth.pedlarList.some(each => each.id === id)) continue
    if (booth.cdList.some(each => each.id === id && each.time > until)) continue
    makeable ??= makeableGoods(player)
    const pedlar = drawPedlar(player, id, makeable)
    if (!pedlar) return
    booth.cdList = booth.cdList.filter(each => each.id !== id)
    booth.pedlarList.push(pedlar)
    player.push(SCProtos.PedlarRefresh, { pedlar })
  }
}
