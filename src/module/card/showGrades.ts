/** The badges that tell how good a card is at each trade. */
import type { UI_attrQuality } from '../../ui/Card/UI_attrQuality.ts'
import { getCardConf } from './cardTables.ts'

export function showGrades(badges: readonly UI_attrQuality[], cardId: number) {
  const grades = getCardConf(cardId)?.attr_quality ?? []
  for (const [index, badge] of badges.entries()) badge.m_quality.selectedIndex = grades[index] ?? 0
}
