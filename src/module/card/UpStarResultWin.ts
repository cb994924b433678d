/** Shows a card's new star, and what has become better by it. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UI_UpStarResultWin } from '../../ui/Card/UI_UpStarResultWin.ts'
import type { UI_upStarSkillItem } from '../../ui/Card/UI_upStarSkillItem.ts'
import { SKILL_PATH } from '../main/mainDefine.ts'
import { CardData } from './CardData.ts'
import { cardScene, getCardConf, getCardSkillConf, getCardSkills, starGain, starLevelLimit } from './cardTables.ts'
import { showGrades } from './showGrades.ts'

/**
 * Fills a result window from the card's current record, looked up by `onlyId` each time it is
 * shown. That record must already carry the new star, because the old side of each comparison is
 * worked out backwards from it: the level limit from the star below, the values by subtracting the
 * star's gain, the skills from the row before.
 */
const SECONDS_A_STAR = 0.4
/** The first page shows two stars. */
const FIRST_RESULT = 2

export class UpStarResultWin extends BaseWindow<WinType.UpStarResultWin, UI_UpStarResultWin> {
  protected override doInitRes() {
    this.initRes(UI_UpStarResultWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_UpStarResultWin.create()
    this.addBlackBg()
    this.contentPane.m_Close.onTap = () => this.hide()
  }

  protected override doShown() {
    const view = this.contentPane
    const card = CardData.getCardData(this.params.onlyId)
    const row = card && getCardConf(card.cardId)
    // A card that is gone, or one without a table row, closes the window before any field is
    // touched.
    if (!card || !row) return this.hide(true)
    view.m_quality.selectedIndex = row.quality
    // Pages count from zero, so star 2 picks page 0 and star 5 picks page 3.
    view.m_star.selectedIndex = card.cardStar - FIRST_RESULT
    view.m_name.text = row.name
    view.m_title.text = row.nick_name
    view.m_cardImg.url = cardScene(card.cardId, 'big')
    // For card 301 at star 3 this reads row 3012 and the next line reads row 3013.
    view.m_lastLv.text = starLevelLimit(card.cardId, card.cardStar - 1)
    view.m_curLv.text = starLevelLimit(card.cardId, card.cardStar)
    // If a value is now 120 and the star gave 20 of it, the old column shows 100.
    const [values, gain] = [CardData.getFinalAttrByCard(card), starGain(card.cardId, card.cardStar)]
    showValues(
      [view.m_attr1, view.m_attr2, view.m_attr3],
      values.map((value, i) => value - gain[i]),
    )
    showValues([view.m_upattr1, view.m_upattr2, view.m_upattr3], values)
    showGrades([view.m_attrQ1, view.m_attrQ2, view.m_attrQ3], card.cardId)
    const skills = getCardSkills(card.cardId, card.cardStar)
    view.m_skillList.renderItem = (index, cell) => showSkill(cell, skills[index].id)
    view.m_skillList.numItems = skills.length
    this.lightStars(card.cardStar)
  }

  private lightStars(count: number) {
    const { m_loader0, m_loader1, m_loader2, m_loader3, m_loader4 } = this.contentPane
    for (const [index, star] of [m_loader0, m_loader1, m_loader2, m_loader3, m_loader4].entries()) {
      star.visible = index < count
      star.play('')
      // The stars start one after another: with three of them, at 0, 0.4 and 0.8 seconds.
      if (star.visible) TimerManager.scheduleOnce(() => star.play('star'), this, index * SECONDS_A_STAR)
    }
  }
}

function showValues(texts: { text: string | number }[], values: number[]) {
  for (const [index, value] of values.entries()) texts[index].text = value
}

/** A skill's levels follow each other in the table. */
function showSkill(cell: UI_upStarSkillItem, id: number) {
  // Skill 30112 is compared with 30111; if either row is missing, the cell is left as it is.
  const [before, now] = [getCardSkillConf(id - 1), getCardSkillConf(id)]
  if (!before || !now) return
  cell.m_icon.url = SKILL_PATH + now.icon
  cell.m_skillLv.text = now.level
  cell.m_lv.text = CommonText.Card.skillLv.format(before.level)
  cell.m_skilldesc.text = before.tips
  cell.m_nextlv.text = CommonText.Card.skillLv.format(now.level)
  cell.m_nextSkillDesc.text = now.tips
}
