/** What a card's skills do at one place of work. */
import type { CardSkillRow } from '../../../tables/generated/Tables.ts'
import type { CardRank, CardTables } from './CardTables.ts'
import { cardSkills } from './cardSkills.ts'
import type { SkillEffect } from './SkillEffect.ts'

export type Effect = CardSkillRow['effect'][number]

export interface Workplace {
  /** A row of `BuildingDesc`; for a truck the truck station's. */
  kind: number
  /** What is being made there. */
  productNo?: number
}

const IN_KIND = 2
const FOR_PRODUCT = 3

/** The effects of the skills that the kind lists and whose conditions hold; none without a card. */
export function skillEffects(
  tables: Pick<CardTables, 'CardUpstar' | 'CardSkill' | 'BuildingDesc'>,
  card: Pick<CardRank, 'cardId' | 'cardStar'> | null | undefined,
  { kind, productNo }: Workplace,
): Effect[] {
  if (!card) return []
  const listed = tables.BuildingDesc[kind]?.skill ?? []
  const holds = ({ type, param1 }: Effect) =>
    (type !== IN_KIND || param1 === kind) && (type !== FOR_PRODUCT || param1 === productNo)
  return cardSkills(tables, card.cardId, card.cardStar)
    .filter(skill => listed.includes(skill.skill_id) && skill.trigger_cond.every(holds))
    .flatMap(skill => skill.effect)
}

/** The sum of `param1` over the effects of one type. */
export function effectSum(effects: readonly Effect[], type: SkillEffect): number {
  return effects.reduce((sum, effect) => (effect.type === type ? sum + effect.param1 : sum), 0)
}
