/** Who comes to the booth, and what he wants. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { pedlarExp } from '../../../tables/economy.ts'
import { tables } from '../../../tables/tables.ts'
import { itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { mainHouseLevel } from '../building/village.ts'
import { askableRows, makeableGoods, wholeTens } from '../production/askableGoods.ts'
import { boothOf } from './boothOf.ts'

const IN_STOCK_CHANCE = 0.6
const TWO_GOODS_CHANCE = 0.25
/** The talks from here on belong to special pedlars. */
const FIRST_GUIDED_TALK = 1001

/** Sends a pedlar to every slot that is empty and has had its pause. */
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

type Wish = Pick<Proto.Pedlar.Pedlar, 'talkId' | 'itemList'>

function drawPedlar(player: Player, id: number, makeable: ReadonlySet<number>): Proto.Pedlar.Pedlar | undefined {
  const wish = specialWish(player, makeable) ?? ordinaryWish(player, makeable)
  if (!wish) return
  const gold = wish.itemList.reduce((sum, { itemNo, itemNum }) => sum + tables.Item[itemNo].price * itemNum, 0)
  return { id, ...wish, gold, exp: Math.max(1, pedlarExp(gold)), goldUp: 0, expire: 0 }
}

/** The pedlars on whom trading is learned come once each, in their order, as soon as their goods can be made. */
function specialWish(player: Player, makeable: ReadonlySet<number>): Wish | undefined {
  const booth = boothOf(player)
  const next = Object.values(tables.PedlarSpecial)[booth.specials]
  if (!next?.order.every(({ id }) => makeable.has(id))) return
  booth.specials++
  return { talkId: next.talking, itemList: itemsOf(next.order) }
}

function ordinaryWish(player: Player, makeable: ReadonlySet<number>): Wish | undefined {
  const { dice, count } = player
  const rows = askableRows(Object.values(tables.PedlarItem), mainHouseLevel(player), row => makeable.has(row.item_id))
  if (rows.length === 0) return
  const held = rows.filter(row => count(row.item_id) >= row.min)
  const choices = held.length > 0 && dice.next() < IN_STOCK_CHANCE ? held : rows
  const draw = () => dice.pick(choices, row => row.weights)
  const wanted = [...new Set(dice.next() < TWO_GOODS_CHANCE ? [draw(), draw()] : [draw()])]
  // Two goods share the amount, so that a deal is worth about the same.
  const itemList = wanted.map(({ item_id, min, max, num }) => ({
    itemNo: item_id,
    itemNum: wholeTens(Math.min(num, dice.between(min, max)) / wanted.length),
  }))
  return { talkId: drawTalk(player), itemList }
}

/** Nobody stands at the booth twice. */
function drawTalk(player: Player) {
  const present = boothOf(player).pedlarList.map(({ talkId }) => tables.PedlarTalking[talkId].people)
  const talks = Object.values(tables.PedlarTalking)
  return player.dice.pick(talks.filter(({ id, people }) => id < FIRST_GUIDED_TALK && !present.includes(people))).id
}
