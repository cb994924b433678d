/** The pedlars' deals and energy. */
import type { Proto } from '../proto/generated/Proto.ts'
import type { BuildingRow, Tables } from '../tables/generated/Tables.ts'
import { EFFECT, grantOf } from './building.ts'
import { ATTRIBUTE_UNIT, type Effect, effectSum, SkillEffect } from './card.ts'
import { settingOf } from './settingOf.ts'

const WHOLE = 10000

/** Who helps with a deal. */
interface DealHelp {
  /** What the card at the tea booth brings. */
  card?: { attribute: number; effects: readonly Effect[] }
  /** One for each building on the map: the wonders among them add coins. */
  villageRows: readonly BuildingRow[]
}

const NO_CARD = { attribute: 0, effects: [] as Effect[] }

/** What a pedlar pays, which is `price` and `bonus` together; and what raising his price costs and brings. */
export function dealTerms(
  Global: Tables['Global'],
  { gold, goldUp }: Pick<Proto.Pedlar.Pedlar, 'gold' | 'goldUp'>,
  { card: { attribute, effects } = NO_CARD, villageRows }: DealHelp,
) {
  const isRaised = goldUp > 0
  const riseRate = settingOf(Global, 'pedlarRiseRate')
  const riseSkill = effectSum(effects, SkillEffect.Rise)
  const price = isRaised ? gold + Math.ceil((gold * riseRate) / WHOLE) : gold
  const skillRate = effectSum(effects, SkillEffect.Coin) + (isRaised ? riseSkill : 0)
  const rate = (attribute * WHOLE) / ATTRIBUTE_UNIT + skillRate + grantOf(villageRows, EFFECT.boothCoins)
  const saved = effects.findLast(({ type }) => type === SkillEffect.Energy)?.param1 ?? 0
  return {
    price,
    bonus: Math.ceil((price * rate) / WHOLE),
    riseEnergy: Math.max(0, settingOf(Global, 'pedlarRiseEnergy') - saved),
    /** 5 when a rise makes the price five times as high. */
    riseTimes: 1 + (riseRate + riseSkill) / WHOLE,
  }
}

/** The diamonds for the next refill of energy, after so many today. Beyond the list the last price stays. */
export function refillPrice(prices: readonly number[], times: number) {
  return prices[Math.min(times, prices.length - 1)] ?? 0
}
