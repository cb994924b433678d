/** The coins and experience that a delivery pays. Every slot is rounded up by itself. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { MapRow, Tables, TruckRow } from '../../../tables/generated/Tables.ts'
import { ATTRIBUTE_UNIT } from '../card/cardAttributes.ts'
import type { CardBonus } from './cardBonus.ts'

interface Delivery {
  goods: readonly Proto.Common.Item[]
  place: MapRow
  truck?: TruckRow | null
  card?: CardBonus
}

export function orderIncome(items: Tables['Item'], { goods, place, truck, card }: Delivery) {
  const income = { gold: 0, exp: 0 }
  for (const { itemNo, itemNum } of goods) {
    const { price, exp } = items[itemNo]
    // `exp[0]` pieces bring `exp[1]` points: 5 pieces at [10, 3] with a `place.exp` of 12000 give
    // 1.8, so 2.
    income.exp += Math.ceil(((itemNum / exp[0]) * exp[1] * place.exp) / 10000)
    const base = Math.ceil(itemNum * price * (1 + (truck?.add_gold ?? 0) / 10000) * (place.gold / 10000))
    // The card raises the base that is already rounded, and the result is rounded up again: base
    // 101, attribute 200 and coins 1000 give 122.21, so 123.
    income.gold += card ? Math.ceil(base * (1 + card.attribute / ATTRIBUTE_UNIT) * (1 + card.coins / 10000)) : base
  }
  return income
}
