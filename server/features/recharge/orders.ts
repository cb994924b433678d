/** Orders for an app's payment service. What the server's own price has paid is credited, once. */
import type { RechargeRow } from '../../../tables/generated/Tables.ts'
import type { GameService } from '../../game/GameService.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { Refusal } from '../../Refusal.ts'
import { checkPurchase, creditPurchase, offerOf } from './offers.ts'

/** What a payment service says of an order that was paid. */
export interface Payment {
  orderNo: string
  /** In yuan. */
  money: number
}

interface Order {
  orderNo: string
  rechargeId: number
  isPaid?: boolean
}

/** More than anybody has open in earnest. */
const MOST_UNPAID = 20

const ordersOf = rolePart<{ last: number; list: Order[] }>('orders', () => ({ last: 0, list: [] }))

export function openOrder(player: Player, row: RechargeRow): string {
  checkPurchase(player, row)
  const orders = ordersOf(player)
  const orderNo = `${player.role.id}-${++orders.last}`
  orders.list.push({ orderNo, rechargeId: row.id })
  const unpaid = orders.list.filter(order => !order.isPaid)
  if (unpaid.length > MOST_UNPAID) orders.list.splice(orders.list.indexOf(unpaid[0]), 1)
  return orderNo
}

/** Whether the player has the goods. If not, the money belongs back to him: the offer may have ended meanwhile. */
export async function settlePayment(service: GameService, payment: Payment): Promise<boolean> {
  const payer = Number(payment.orderNo.split('-')[0])
  try {
    return !!(await service.actOn(payer, player => settleOrder(player, payment)))
  } catch (error) {
    if (error instanceof Refusal) return false
    throw error
  }
}

/** Told twice of the same order, it agrees twice and credits once. */
function settleOrder(player: Player, { orderNo, money }: Payment): boolean {
  const order = ordersOf(player).list.find(each => each.orderNo === orderNo)
  const row = order && offerOf(order.rechargeId)
  if (!row || row.money !== money) return false
  if (!order.isPaid) creditPurchase(player, row)
  order.isPaid = true
  return true
}
