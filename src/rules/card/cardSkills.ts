/** The skills that a card has at a star, in the table's order. */
import type { CardSkillRow } from '../../../tables/generated/Tables.ts'
import type { CardTables } from './CardTables.ts'
import { starRow } from './cardRows.ts'

export function cardSkills(
  tables: Pick<CardTables, 'CardUpstar' | 'CardSkill'>,
  cardId: number,
  star: number,
): CardSkillRow[] {
  return (starRow(tables, cardId, star)?.skills ?? []).flatMap(id => tables.CardSkill[id] ?? [])
}
