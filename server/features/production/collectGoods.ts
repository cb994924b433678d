/** Brings one cell of a building's box to the storehouse, whole or not at all. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { EXP_ITEM_ID } from '../../../rules/items.ts'
import { tables } from '../../../tables/tables.ts'
import { freeRoom } from '../../game/freeRoom.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { rowOf } from '../building/village.ts'
import { findLine } from './linesOf.ts'
import { settle } from './settle.ts'
import { standingBuilding } from './standingBuilding.ts'
import { unload } from './unload.ts'

/**
 * Declares the happening that reports collected goods, and does the collecting. All refusals come
 * before the first change, so a refused request leaves the lot in its cell. After that the cell is
 * emptied, the goods and the experience are given, the happening is emitted, and `settle` lets the
 * line go on.
 */
declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** The goods of one job: `itemNum` pieces of `itemNo`. */
    productionCollected: { buildId: number; kind: number; productNo: number; itemNo: number; itemNum: number }
  }
}

const CODE = { noBuilding: 1, empty: 2, noSuchCell: 3, underWork: 4, noRoom: 5 }

export function collectGoods(player: Player, { buildId, slot }: Proto.Building.C2G_BuildCollectProduct) {
  const row = rowOf(standingBuilding(player, buildId, CODE))
  if (slot < 1 || slot > row.product_limit) throw new Refusal(CODE.noSuchCell)
  const line = findLine(player, buildId)
  // Looked up by its stored number, not by index, since collecting leaves gaps: with cells 1 and 3
  // filled, cell 3 is at index 1.
  const lot = line?.box.find(each => each.slot === slot)
  if (!line || !lot) throw new Refusal(CODE.empty)
  const { productNo, goods } = lot
  if (goods[0].itemNum > freeRoom(player)) throw new Refusal(CODE.noRoom)

  const { exp } = tables.Product[productNo]
  line.box.splice(line.box.indexOf(lot), 1)
  // Needs the cell to be free already. If a full box has kept a finished job at the head of the
  // queue, that job now moves into the lowest free cell, and `settle` can start the one behind it.
  unload(line, row)
  player.give([...goods, { itemNo: EXP_ITEM_ID, itemNum: exp }])
  player.emit('productionCollected', { buildId, kind: row.building, productNo, ...goods[0] })
  settle(player)
  return { exp, itemList: goods }
}
