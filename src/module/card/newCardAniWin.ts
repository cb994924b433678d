/** Presents a villager whom the player has never had. It ends by itself. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Tweens, tween } from '../../engine/index.ts'
import { UI_newCardAniWin } from '../../ui/Card/UI_newCardAniWin.ts'
import { CardData } from './CardData.ts'
import {
  BANNERBLUE_PATH,
  BANNERORANGE_PATH,
  BANNERPURPLE_PATH,
  FLASHBLUE_PATH,
  FLASHORANGE_PATH,
  FLASHPURPLE_PATH,
  TAG1_PATH,
  TAG2_PATH,
  TAG3_PATH,
  XINRUCUN_PATH,
} from './cardDefine.ts'
import { cardScene, getCardConf, getCardSkills } from './cardTables.ts'
import { playOnce, stopEffects } from './playOnce.ts'

/** By quality, from 3 on. */
const GRADES = [
  { banner: BANNERBLUE_PATH, flash: FLASHBLUE_PATH, tag: TAG1_PATH },
  { banner: BANNERPURPLE_PATH, flash: FLASHPURPLE_PATH, tag: TAG2_PATH },
  { banner: BANNERORANGE_PATH, flash: FLASHORANGE_PATH, tag: TAG3_PATH },
]

/**
 * Banner, tag and flash start together in `doShown`. The end of the banner starts the "new" flag,
 * whose end calls `finish`; the end of the flash uncovers the card.
 */
export class newCardAniWin extends BaseWindow<WinType.newCardAniWin, UI_newCardAniWin> {
  /** What it was opened with, once that has been shown: covered and uncovered, it does not begin again. */
  private presented?: object

  protected override doInitRes() {
    this.initRes(UI_newCardAniWin.URL)
  }

  protected override doInit() {
    const view = UI_newCardAniWin.create()
    this.contentPane = view
    // `skills` is read when an item is drawn, so the list follows the params of the current
    // showing.
    view.m_skillList.renderItem = (index, item) => item.setData(index, this.skills)
  }

  protected override doShown() {
    // Compares the object itself, not its content: the same villager opened with a new params
    // object is presented again.
    if (this.presented === this.params) return this.hide(true)
    this.presented = this.params
    const view = this.contentPane
    const { cardId } = this.params
    const row = getCardConf(cardId)
    // Quality 3 gives index 0 and quality 5 gives 2, the last entry of `GRADES`. A missing row
    // counts as quality 3.
    const grade = (row?.quality ?? 3) - 3
    const { banner, flash, tag } = GRADES[grade]
    view.m_quality.selectedIndex = grade
    view.m_cardName.text = row?.name ?? ''
    view.m_cardImg.url = cardScene(cardId, 'big')
    view.m_card.visible = false
    view.m_skillList.numItems = this.skills.length
    view.m_naming.play()
    playOnce(this, view.m_banner, `${banner}spine`, () =>
      playOnce(this, view.m_newFlag, `${XINRUCUN_PATH}spine`, () => this.finish()),
    )
    playOnce(this, view.m_biaoqian, `${tag}spine`)
    // The fade of an earlier showing may have left the flash transparent.
    view.m_flash.alpha = 1
    playOnce(this, view.m_flash, `${flash}spine`, () => {
      view.m_card.visible = true
      view.m_enter.play()
      tween(view.m_flash).to(0.4, { alpha: 0 }).start()
    })
  }

  /** Whoever closes it, the ten cards that wait for it go on turning. */
  protected override doHide() {
    const { m_banner, m_newFlag, m_biaoqian, m_flash, m_skillList } = this.contentPane
    stopEffects(m_banner, m_newFlag, m_biaoqian, m_flash)
    // Ends a fade that is still running, as it would otherwise go on changing the hidden view.
    Tweens.stopAll(m_flash)
    m_skillList.numItems = 0
    // The second condition holds only once `doShown` has taken up these params, so a window closed
    // before that sends nothing here.
    if (this.params.isTen && this.presented === this.params) {
      EventManager.sendEvent(EventType.NewCardAniOnComplete, undefined, true)
    }
  }

  private get skills() {
    // A villager who is new is shown with the skills of star 1.
    return getCardSkills(this.params.cardId, 1).map(skill => skill.id)
  }

  private finish() {
    // When ten cards are drawn the queue is left alone, since the event from `doHide` carries the
    // show on.
    const next = this.params.isTen ? undefined : CardData.newCardIdList.shift()
    // Hidden before it is opened again, so that `doHide` still sees the params of this villager.
    this.hide(true)
    if (next !== undefined) UIManager.openWin(WinType.newCardAniWin, { cardId: next })
  }
}
