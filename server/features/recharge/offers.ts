/** The one road on which everything is bought for money: who may buy a row of `Recharge`, and what it brings. */
import type { Draft } from '../../../proto/Draft.ts'
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { RechargeRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import { itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { Refusal } from '../../Refusal.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** Credited, and the client knows it. */
    purchased: { row: RechargeRow }
  }
}

/** One kind of offer. What is left out is the usual: sold up to `limit` times ever, and `reward` given. */
export interface Seller {
  sells(row: RechargeRow): boolean
  /** Throws a `Refusal` unless the player may buy it now. */
  check?(player: Player, row: RechargeRow): void
  /** The purchases that count against `limit`, if not all of them do. */
  timesBought?(player: Player, row: RechargeRow): number
  /** Gives the goods and pushes what the client must know before it hears of the purchase. */
  credit?(player: Player, row: RechargeRow): void
  /** Its fields of the `RechargeData` reply. */
  data?(player: Player): Draft<Proto.Recharge.G2C_RechargeData>
}

const sellers: Seller[] = []

/** Once for each kind of offer, beside its rules. */
export function sell(seller: Seller) {
  sellers.push(seller)
}

/** How often each row was bought. */
const purchasesOf = rolePart<{ counts: Record<number, number> }>('purchases', () => ({ counts: {} }))

export const timesBought = (player: Player, rechargeId: number) => purchasesOf(player).counts[rechargeId] ?? 0

export function offerOf(rechargeId: number): RechargeRow | undefined {
  return Object.hasOwn(tables.Recharge, rechargeId) ? tables.Recharge[rechargeId] : undefined
}

export function checkPurchase(player: Player, row: RechargeRow) {
  const seller = sellerOf(row)
  const bought = seller?.timesBought?.(player, row) ?? timesBought(player, row.id)
  if (row.limit > 0 && bought >= row.limit) throw new Refusal('limit')
  seller?.check?.(player, row)
}

/** Only once it is paid, or free. The goods arrive before the news of the purchase. */
export function creditPurchase(player: Player, row: RechargeRow) {
  checkPurchase(player, row)
  const seller = sellerOf(row)
  if (seller?.credit) seller.credit(player, row)
  else player.give(itemsOf(row.reward))
  purchasesOf(player).counts[row.id] = timesBought(player, row.id) + 1
  player.push(SCProtos.RechargeSuc, { id: row.id })
  player.emit('purchased', { row })
}

export function purchaseData(player: Player): Draft<Proto.Recharge.G2C_RechargeData> {
  const list = Object.entries(purchasesOf(player).counts).map(([id, count]) => ({ id: Number(id), count }))
  return Object.assign({ firstRecharge: Number(list.length > 0), list }, ...sellers.map(each => each.data?.(player)))
}

const sellerOf = (row: RechargeRow) => sellers.find(each => each.sells(row))
