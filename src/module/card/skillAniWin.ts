/** Shows that a villager's skills take effect where he begins to help. It ends by itself. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UI_skillAniWin } from '../../ui/Card/UI_skillAniWin.ts'
import { SKILL_PATH } from '../main/mainDefine.ts'
import { PEDLAR_IMAGE_PATH } from '../pedlar/PedlarDefine.ts'
import { getPeopleConf } from '../pedlar/pedlarTables.ts'
import { SKILLBG_PATH, SKILLFLASH_PATH, SKILLFRAME_PATH } from './cardDefine.ts'
import { getCardConf, getCardSkillConf } from './cardTables.ts'
import { playOnce, stopEffects } from './playOnce.ts'

/** Seconds: until the skills come, from a skill's ring to its words, and from an effect's end to what follows. */
const AFTER = { entrance: 0.3, ring: 0.6, flash: 1, background: 0.4 }

export class skillAniWin extends BaseWindow<WinType.skillAniWin, UI_skillAniWin> {
  /** What it was opened with, once it has told of that: covered and uncovered, it does not begin again. */
  private toldOf?: object
  private slots!: ReturnType<typeof slotsOf>

  protected override doInitRes() {
    this.initRes(UI_skillAniWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_skillAniWin.create()
    this.slots = slotsOf(this.contentPane)
  }

  protected override doShown() {
    if (this.toldOf === this.params) return this.hide(true)
    const view = this.contentPane
    const person = getPeopleConf(getCardConf(this.params.card.cardId)?.people ?? 0)
    view.m_cardImg.url = person ? PEDLAR_IMAGE_PATH + person.photo : ''
    view.m_cardImg.visible = true
    for (const { slot } of this.slots) slot.visible = false
    view.m_enter.play()
    const close = () => this.hide(true)
    playOnce(this, view.m_skillBg, `${SKILLBG_PATH}spine`, () =>
      TimerManager.scheduleOnce(close, this, AFTER.background),
    )
    playOnce(this, view.m_flash, `${SKILLFLASH_PATH}spine`, () =>
      TimerManager.scheduleOnce(this.clear, this, AFTER.flash),
    )
    TimerManager.scheduleOnce(this.showSkills, this, AFTER.entrance)
  }

  protected override doHide() {
    const { m_skillBg, m_flash } = this.contentPane
    stopEffects(m_skillBg, m_flash, ...this.slots.map(({ ring }) => ring))
  }

  /** Whoever closes it, and be it before it has loaded: the windows that wait for the skills hear of them. */
  protected override onHide() {
    const { params } = this
    super.onHide()
    if (this.toldOf === params) return
    this.toldOf = params
    EventManager.sendEvent(EventType.LaunchSkill, params.skillList, true)
  }

  private showSkills() {
    for (const [index, { slot, ring, icon, level, words }] of this.slots.entries()) {
      const skill = getCardSkillConf(this.params.skillList[index] ?? 0)
      if (!skill) continue
      const details = [icon, level, words]
      icon.url = SKILL_PATH + skill.icon
      level.text = CommonText.Card.skillLv.format(skill.level)
      words.text = skill.brief_tips
      for (const detail of details) detail.visible = false
      slot.visible = true
      playOnce(this, ring, `${SKILLFRAME_PATH}spine`)
      const reveal = () => {
        for (const detail of details) detail.visible = true
      }
      TimerManager.scheduleOnce(reveal, this, AFTER.ring)
    }
  }

  private clear() {
    this.contentPane.m_cardImg.visible = false
    for (const { slot } of this.slots) slot.visible = false
  }
}

function slotsOf(view: UI_skillAniWin) {
  return [
    {
      slot: view.m_skill0,
      ring: view.m_skillImgAni0,
      icon: view.m_skillImg0,
      level: view.m_skillLv0,
      words: view.m_skillDesc0,
    },
    {
      slot: view.m_skill1,
      ring: view.m_skillImgAni1,
      icon: view.m_skillImg1,
      level: view.m_skillLv1,
      words: view.m_skillDesc1,
    },
  ]
}
