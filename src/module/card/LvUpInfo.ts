/** Tells for three seconds that a card has risen to a new level. */
import { levelRow } from '../../../rules/card.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UI_LvUpInfo } from '../../ui/Card/UI_LvUpInfo.ts'
import { CardData } from './CardData.ts'
import { cardTables, getCardConf, starLevelLimit } from './cardTables.ts'
import { showGrades } from './showGrades.ts'

const SECONDS = 3
/** For so long after each book, touches reach the page below: who reads one after the other taps on. */
const READING_SECONDS = 0.7

export class LvUpInfo extends BaseWindow<WinType.LvUpInfo, UI_LvUpInfo> {
  protected override doInitRes() {
    this.initRes(UI_LvUpInfo.URL)
  }

  protected override doInit() {
    this.contentPane = UI_LvUpInfo.create()
    this.addBlackBg()
    this.contentPane.m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    // Something that the player has opened on the page below has covered it: by now it is old news.
    if (this.comesBack) return this.hide(true)
    EventManager.regEvent(EventType.cardLvUp, this.tell, this)
    EventManager.regEvent(EventType.cardUpGrade, this.letThrough, this)
    this.tell(this.params)
    this.letThrough()
  }

  private tell({ onlyId, lv }: { onlyId: number; lv: number }) {
    const view = this.contentPane
    const card = CardData.getCardData(onlyId)
    if (!card) return this.hide(true)
    const { cardId, cardStar } = card
    view.m_cardItem.setData({ cardId, cardStar, cardLv: lv })
    view.m_cardName.text = getCardConf(cardId)?.name ?? ''
    view.m_lvTxt.text = `${CommonText.Card.skillLv.format(lv)}/${starLevelLimit(cardId, cardStar)}`
    const values = levelRow(cardTables(), cardId, lv).attrs
    for (const [index, text] of [view.m_attr1, view.m_attr2, view.m_attr3].entries()) text.text = values[index]
    showGrades([view.m_attrQuality1, view.m_attrQuality2, view.m_attrQuality3], cardId)
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleOnce(() => this.hide(true), this, SECONDS)
  }

  private letThrough() {
    this.touchable = false
    TimerManager.unscheduleForTarget(this, this.keepTouches)
    TimerManager.scheduleOnce(this.keepTouches, this, READING_SECONDS)
  }

  private keepTouches() {
    this.touchable = true
  }
}
