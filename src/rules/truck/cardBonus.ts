/** What a card does for the order that it rides with. */
import type { CardRank, CardTables } from '../card/CardTables.ts'
import { cardSkills } from '../card/cardSkills.ts'
import { SkillEffect } from '../card/SkillEffect.ts'
import { TRUCK_YARD } from './TRUCK_YARD.ts'

export interface CardBonus {
  attribute: number
  /** These three are rates in 1/10000: more coins, less time, more chance of an event. */
  coins: number
  time: number
  events: number
}

const ON_TRUCK = 0

/** `attributes` are the card's final ones. Effects of one type don't add up: the last one counts. */
export function cardBonus(
  tables: Pick<CardTables, 'CardUpstar' | 'CardSkill' | 'BuildingDesc'>,
  card: CardRank,
  attributes: readonly number[],
): CardBonus {
  const skills = cardSkills(tables, card.cardId, card.cardStar).filter(skill => skill.trigger_point === ON_TRUCK)
  const effects = skills.flatMap(skill => skill.effect)
  const rate = (type: SkillEffect) => effects.filter(effect => effect.type === type).at(-1)?.param1 ?? 0
  return {
    attribute: attributes[tables.BuildingDesc[TRUCK_YARD].attr - 1],
    coins: rate(SkillEffect.Coin),
    time: rate(SkillEffect.TruckTime),
    events: rate(SkillEffect.TruckEvent),
  }
}
