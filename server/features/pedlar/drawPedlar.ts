/** Draws who comes to a slot and what he wants. Nobody comes to a village that can make nothing. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { pedlarExp } from '../../../tables/economy.ts'
import { tables } from '../../../tables/tables.ts'
import { askableRows } from '../../game/askableRows.ts'
import { itemsOf } from '../../game/itemsOf.ts'
import type { Player } from '../../game/Player.ts'
import { wholeTens } from '../../game/wholeTens.ts'
import { mainHouseLevel } from '../building/village.ts'
import { boothOf } from './boothOf.ts'

const IN_STOCK_CHANCE = 0.6
const TWO_GOODS_CHANCE = 0.25
/** The talks from here on belong to special pedlars. */
const FIRST_GUIDED_TALK = 1001

type Wish = Pick<Proto.Pedlar.Pedlar, 'talkId' | 'itemList'>

export function drawPedlar(player: Player, id: number, makeable: ReadonlySet<number>): Proto.Pedlar.Pedlar | undefined {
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
