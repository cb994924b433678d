/** One skill of a villager who is presented: each appears a moment after the one before it. */
import { BaseComp } from '../../core/BaseComp.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UI_skillAniItem } from '../../ui/Card/UI_skillAniItem.ts'
import { SKILL_PATH } from '../main/mainDefine.ts'
import { SKILLIMG_PATH, SKILLNAME_PATH } from './cardDefine.ts'
import { getCardSkillConf } from './cardTables.ts'
import { playOnce, stopEffects } from './playOnce.ts'

/**
 * Fills a list item with a skill's name and icon, hides both, and lets `appear` bring them in
 * after a delay that grows with the index: item 0 waits 0 seconds, item 2 waits 0.6. Each of the
 * two effects uncovers its own part when it ends.
 */
const STEP_SECONDS = 0.3

export class skillAniItem extends BaseComp(UI_skillAniItem) {
  setData(index: number, skillList: readonly number[]) {
    const skill = getCardSkillConf(skillList[index])
    this.m_skillName.text = skill?.name ?? ''
    this.m_skillImg.url = skill ? SKILL_PATH + skill.icon : ''
    this.m_skillName.visible = this.m_skillImg.visible = false
    TimerManager.scheduleOnce(this.appear, this, STEP_SECONDS * index)
  }

  protected override doHide() {
    stopEffects(this.m_skillImgAni, this.m_skillNameAni)
  }

  private appear() {
    // `playOnce` also calls back after its time limit, so the icon appears even if its effect
    // cannot load.
    playOnce(this, this.m_skillImgAni, `${SKILLIMG_PATH}spine`, () => {
      this.m_skillImg.visible = true
    })
    playOnce(this, this.m_skillNameAni, `${SKILLNAME_PATH}spine`, () => {
      this.m_skillName.visible = true
    })
  }
}
