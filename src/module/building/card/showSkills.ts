/** Draws the first two skills of a card, in the production panel or in a row of the picker. */
import type { CardSkillRow } from '../../../../tables/generated/Tables.ts'
import { Utils } from '../../../core/Utils.ts'
import type { Controller, TextView, View } from '../../../gui/index.ts'
import { SKILL_PATH } from '../../main/mainDefine.ts'

interface SkillLines {
  m_skillNums: Pick<Controller, 'selectedIndex'>
  m_skill1: View
  m_skill2: View
  m_skillDesc1: TextView
  m_skillDesc2: TextView
}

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
