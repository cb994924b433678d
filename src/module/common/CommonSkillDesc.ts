/** The bubble that describes a card's skill. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_CommonSkillDesc } from '../../ui/Common/UI_CommonSkillDesc.ts'
import { getCardSkillConf } from '../card/cardTables.ts'

/**
 * Writes a skill's name and description. An unknown id empties both texts, so nothing of the skill
 * shown before remains.
 */
export class CommonSkillDesc extends BaseComp(UI_CommonSkillDesc) {
  setSkillData(skillId: number) {
    const skill = getCardSkillConf(skillId)
    this.m_txtName.text = skill?.name ?? ''
    this.m_txtDesc.text = skill?.tips ?? ''
  }
}
