/** What a job costs. A card saves whole pieces of the materials, and no coins. */
import type { ProductRow } from '../../../tables/generated/Tables.ts'
import { SkillEffect } from '../card/SkillEffect.ts'
import { type Effect, effectSum } from '../card/skillEffects.ts'
import { GOLD_ITEM_ID } from '../itemIds.ts'
import type { Need } from '../missingGoodsPrice.ts'

export function jobCost(product: ProductRow, cardEffects: readonly Effect[] = []): Need[] {
  const saving = effectSum(cardEffects, SkillEffect.Materials)
  return product.cost.map(({ id, num }) => ({
    id,
    num: id === GOLD_ITEM_ID ? num : num - Math.floor((num * saving) / 10000),
  }))
}
