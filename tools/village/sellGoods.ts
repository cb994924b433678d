/** Sells one stack from the storehouse, as the tables' player does who has no trade. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { ItemPackType } from '../../rules/items.ts'
import { nextSale, SALE_SECONDS } from '../../tables/sim/nextSale.ts'
import { offers } from '../../tables/sim/village.ts'
import type { Habit } from './Habit.ts'

export const sellGoods: Habit = async sight => {
  const sale = nextSale(
    sight.stock,
    sight.sites.flatMap(({ row }) => offers(row)),
  )
  if (!sale) return 0
  await sight.ask(CSProtos.PackSellItem, { packType: ItemPackType.Storehouse, itemId: sale.id, itemNum: sale.num })
  return SALE_SECONDS
}
