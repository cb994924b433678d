/** A villager tells something, perhaps asks a question, and gives something at the end. */
import type { EventTalkingRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { endSeries, singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { peopleData } from '../../map/people/peopleData.ts'
import { UI_StorylineSingleWin } from '../../ui/Storyline/UI_StorylineSingleWin.ts'
import { getCardConf } from '../card/cardTables.ts'
import { storylineCtrl } from './storylineCtrl.ts'
import { storylineData } from './storylineData.ts'
import { EventTalkType, EventTriggerType } from './storylineDefine.ts'

export class storylineSingleWin extends BaseWindow<WinType.StorylineSingleWin, UI_StorylineSingleWin> {
  private line?: EventTalkingRow

  protected override doInitRes() {
    this.initRes(UI_StorylineSingleWin.URL)
  }

  protected override doInit() {
    const view = UI_StorylineSingleWin.create()
    this.contentPane = view
    this.addBlackBg()
    this.enableBlankClose = false
    view.m_btnAds.m_title.setValues({ multi: setting('talkAdMultiplier') })
    // Whoever asks what it is doesn't take it yet.
    view.m_reward.onTap = event => event.stopPropagation()
    const take = singleTap(this, () => this.takeReward())
    view.onTap = event => (this.line?.type === EventTalkType.reward ? take(event) : this.goOn())
    view.m_btnNext.onTap = event => {
      event.stopPropagation()
      this.goOn()
    }
    view.m_bntReward.onTap = event => {
      event.stopPropagation()
      take(event)
    }
    const watch = singleTap(this, () => this.line && storylineCtrl.onCommitEventAd(this.params.uid, this.line.id))
    view.m_btnAds.onTap = event => {
      event.stopPropagation()
      watch(event)
    }
  }

  protected override doShown() {
    const { uid, card } = this.params
    const talk = storylineData.getData(uid)
    if (!talk) return this.hide(true)
    EventManager.regEvent(EventType.EventTalkDel, id => id === uid && this.hide(true), this)
    const character = card ? getCardConf(card) : undefined
    const people = character?.people ?? this.params.people ?? 0
    const { m_name, m_npc, m_head } = this.contentPane
    m_name.text = character?.name ?? peopleData.getPeopleConf(people)?.name ?? ''
    m_npc.url = peopleData.getHalfPhoto(people) ?? ''
    m_head.url = peopleData.getCardHeadPhoto(people) ?? ''
    this.showLine(talk.eid)
  }

  protected override doHide() {
    UIManager.closeWinAlone(WinType.StorylineChooseWin)
  }

  private showLine(id: number) {
    const line = storylineData.getTalkCfg(id)
    const talk = storylineData.getData(this.params.uid)
    if (!line || !talk) return this.hide(true)
    this.line = line
    const { m_talk, m_btnNext, m_state, m_reward, m_desc } = this.contentPane
    m_talk.text = line.talk
    m_btnNext.visible = true
    const rewardPage = talk.type === EventTriggerType.random ? 'reward' : 'receive'
    m_state.selectedPage = line.reward.length > 0 ? rewardPage : 'normal'
    const [{ itemNo, itemNum }] = talk.itemList
    m_reward.m_reward.setItemByItemNo(itemNo, itemNum)
    Utils.showItemInfo(m_reward.m_reward, m_desc, itemNo)
  }

  private goOn() {
    if (!this.line) return
    const { type, next } = this.line
    if (type === EventTalkType.choose) this.ask(this.line)
    else if (next[0]) this.showLine(next[0])
    else {
      endSeries()
      this.hide()
    }
  }

  private ask({ next, answer }: EventTalkingRow) {
    const callback = (line: number) => this.showLine(line)
    this.contentPane.m_btnNext.visible = false
    UIManager.openWin(WinType.StorylineChooseWin, { next, answer, callback, isVillager: true })
  }

  /** The talk ends with it, and so does this window. */
  private takeReward() {
    if (this.line) storylineCtrl.onCommitEvent(this.params.uid, this.line.id)
  }
}
