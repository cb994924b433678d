/** What a card is worth in one building: its bonus in words, and those of its skills that count there. */

import { ATTRIBUTE_UNIT, skillEffects } from '../../../rules/card.ts'
import type { CardSkillRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { Utils } from '../../core/Utils.ts'
import type { Controller, TextView, View } from '../../gui/index.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_TEABOOTH2 } from '../../map/build/buildDefine.ts'
import { CardData } from '../card/CardData.ts'
import type { Card } from '../card/cardDefine.ts'
import { cardTables, getCardSkills } from '../card/cardTables.ts'
import { SKILL_PATH } from '../main/mainDefine.ts'

export function cardAtWork(card: Card, buildId: number) {
  const place = workplace(buildId)
  if (!place) return { bonus: '', skills: [] }
  const { row, kind } = place
  const percent = Math.ceil((attributeOf(card, kind) * 100) / ATTRIBUTE_UNIT)
  const { attr, coinAttr } = CommonText.Card
  return {
    bonus: row.building === BUILD_NO_TEABOOTH2 ? coinAttr.format(percent) : attr.format(row.name, percent),
    skills: getCardSkills(card.cardId, card.cardStar).filter(skill => kind.skill.includes(skill.skill_id)),
  }
}

/** What the card in a building adds to a job of that product, or to a deal; nothing without a card. */
export function cardBonusIn(buildId: number, productNo?: number) {
  const [card, place] = [CardData.getCardByBuildId(buildId), workplace(buildId)]
  if (!card || !place) return undefined
  const effects = skillEffects(cardTables(), card, { kind: place.row.building, productNo })
  return { attribute: attributeOf(card, place.kind), effects }
}

/** Who could work there, the best first. */
export function candidatesFor(buildId: number) {
  const kind = workplace(buildId)?.kind
  return kind ? CardData.getCardListByBuild(kind.skill, kind.attr) : []
}

const attributeOf = (card: Card, { attr }: { attr: number }) => CardData.getFinalAttrByCard(card)[attr - 1] ?? 0

function workplace(buildId: number) {
  const row = buildData.rowOfBuilding(buildId)
  const kind = row && buildData.getBuildingDescConf(row.building)
  return row && kind ? { row, kind } : undefined
}

interface SkillLines {
  m_skillNums: Pick<Controller, 'selectedIndex'>
  m_skill1: View
  m_skill2: View
  m_skillDesc1: TextView
  m_skillDesc2: TextView
}

/** Draws the first two skills, in the production panel or in a row of the picker. */
export function showSkills(view: SkillLines, skills: readonly CardSkillRow[]) {
  const lines = [
    { picture: view.m_skill1, words: view.m_skillDesc1 },
    { picture: view.m_skill2, words: view.m_skillDesc2 },
  ].slice(0, skills.length)
  view.m_skillNums.selectedIndex = lines.length
  for (const [index, { picture, words }] of lines.entries()) {
    Utils.change2Image(picture, SKILL_PATH + skills[index].icon, 'skillIcon')
    words.text = skills[index].brief_tips
  }
}
