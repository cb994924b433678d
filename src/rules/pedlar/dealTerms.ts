/** What a pedlar pays and what a price rise costs, with the card that works at the tea booth. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { Tables } from '../../../tables/generated/Tables.ts'
import { ATTRIBUTE_UNIT } from '../card/cardAttributes.ts'
import { SkillEffect } from '../card/SkillEffect.ts'
import { type Effect, effectSum } from '../card/skillEffects.ts'
import { PEDLAR_SETTING } from './PEDLAR_SETTING.ts'

const WHOLE = 10000

/** He pays `price` and `bonus` together. */
export function dealTerms(
  Global: Tables['Global'],
  { gold, goldUp }: Pick<Proto.Pedlar.Pedlar, 'gold' | 'goldUp'>,
  { attribute, effects }: { attribute: number; effects: readonly Effect[] },
) {
  const isRaised = goldUp > 0
  const price = isRaised ? gold + Math.ceil((gold * Global[PEDLAR_SETTING.riseRate].param2[0]) / WHOLE) : gold
  const skillRate = effectSum(effects, SkillEffect.Coin) + (isRaised ? effectSum(effects, SkillEffect.Rise) : 0)
  const saved = effects.findLast(({ type }) => type === SkillEffect.Energy)?.param1 ?? 0
  return {
    price,
    bonus: Math.ceil((price * ((attribute * WHOLE) / ATTRIBUTE_UNIT + skillRate)) / WHOLE),
    riseEnergy: Math.max(0, Global[PEDLAR_SETTING.riseEnergy].param2[0] - saved),
  }
}
