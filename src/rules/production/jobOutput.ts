/** What a job makes: the product first, then what a card finds beside it. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { BuildingRow, ProductRow } from '../../../tables/generated/Tables.ts'
import { EFFECT, grantOf } from '../building/effects.ts'
import { ATTRIBUTE_UNIT } from '../card/cardAttributes.ts'
import { SkillEffect } from '../card/SkillEffect.ts'
import { type Effect, effectSum } from '../card/skillEffects.ts'

const NO_CARD = { attribute: 0, effects: [] as Effect[] }

/** The building's share and the card's are rounded up apart, so that the panel's count holds with any card. */
export function jobOutput(
  product: ProductRow,
  row: BuildingRow,
  { attribute, effects } = NO_CARD,
): Proto.Common.Item[] {
  const [{ id, num }] = product.products
  const share = (rate: number) => Math.ceil((num * rate) / 10000)
  const cardRate = (attribute * 10000) / ATTRIBUTE_UNIT + effectSum(effects, SkillEffect.Output)
  const more = share(grantOf([row], EFFECT.output)) + share(cardRate) + effectSum(effects, SkillEffect.ExtraProducts)
  const finds = effects.filter(effect => effect.type === SkillEffect.ExtraItem)
  return [{ itemNo: id, itemNum: num + more }, ...finds.map(find => ({ itemNo: find.param1, itemNum: find.param2 }))]
}
