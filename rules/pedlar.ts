/** The pedlars' deals and energy. */
import type { Proto } from '../proto/generated/Proto.ts'
import type { Tables } from '../tables/generated/Tables.ts'
import { ATTRIBUTE_UNIT, type Effect, effectSum, SkillEffect } from './card.ts'

/** The pedlars' rows of the `Global` table. */
export const PEDLAR_SETTING = {
  secondsPerEnergy: 9,
  firstEnergy: 10,
  riseRate: 11,
  riseEnergy: 12,
  pauseAfterDeal: 13,
  pauseAfterRefusal: 14,
  boothKind: 34,
  cardExp: 41,
  /** One for each refill that diamonds can pay in a day. */
  refillPrices: 56,
  walkingTime: 67,
  refillEnergy: 91,
  refillItem: 92,
} as const

const WHOLE = 10000

/**
 * What a pedlar pays and what a price rise costs, with the card that works at the tea booth. He pays `price` and
 * `bonus` together.
 */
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

/** The diamonds for the next refill of energy, after so many today. Beyond the list the last price stays. */
export function refillPrice(prices: readonly number[], times: number) {
  return prices[Math.min(times, prices.length - 1)] ?? 0
}
