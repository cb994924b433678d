/** The people of a card set talk to each other on the map; each tap brings the next line. */
import type { EventTalkingRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { endSeries, once } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Screen } from '../../engine/index.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { peopleCtrl } from '../../map/people/peopleCtrl.ts'
import { UI_StorylineMultiWin } from '../../ui/Storyline/UI_StorylineMultiWin.ts'
import { getCardConf } from '../card/cardTables.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { storylineCtrl } from './storylineCtrl.ts'
import { storylineData } from './storylineData.ts'
import { EventTalkType } from './storylineDefine.ts'

const SLIDE_SECONDS = 0.4
/** So far below the middle of the screen the people stand, under what they say. */
const BELOW_MIDDLE = 380
const SAID_BEFORE = 0.75

export class storylineMultiWin extends BaseWindow<WinType.StorylineMultiWin, UI_StorylineMultiWin> {
  private line?: EventTalkingRow
  private onTheRight: number[] = []

  protected override doInitRes() {
    this.initRes(UI_StorylineMultiWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_StorylineMultiWin.create()
    this.contentPane.onTap = () => this.goOn()
  }

  protected override doShown() {
    const { uid, pos } = this.params
    const places = [...pos.values()].map(({ x }) => x)
    const middle = (Math.min(...places) + Math.max(...places)) / 2
    this.onTheRight = [...pos].filter(([, { x }]) => x >= middle).map(([card]) => card)
    EventManager.regEvent(EventType.EventTalkDel, id => id === uid && this.hide(true), this)
    Screen.events.on('resize', this.aimAgain, this)
    mainCtrl.changeMainUIShow(false)
    this.slideToPeople(() => this.isShowing && this.showLine(storylineData.getData(uid)?.eid))
  }

  protected override doHide() {
    Screen.events.off('resize', this.aimAgain, this)
    endSeries()
    this.line = undefined
    this.contentPane.m_list.numItems = 0
    UIManager.closeWinAlone(WinType.StorylineChooseWin)
    mapMgr.slides.recoverMapScale()
    mainCtrl.changeMainUIShow(true)
  }

  private aimAgain() {
    this.slideToPeople()
  }

  private slideToPeople(onArrival?: () => void) {
    const { peopleIDs } = this.params
    const { x, y } = mapMgr.camera.viewCenter
    mapMgr.slides.slipMapTo(peopleCtrl.getPeopleObject(peopleIDs[0]), onArrival, {
      time: SLIDE_SECONDS,
      viewPos: { x, y: y - BELOW_MIDDLE },
      isScale: true,
      isHideUI: true,
      subjects: () => peopleIDs.map(id => peopleCtrl.getPeopleObject(id)),
    })
  }

  private showLine(id = 0) {
    const line = storylineData.getTalkCfg(id)
    if (!line) return this.hide(true)
    this.line = line
    this.say(line)
    if (line.type === EventTalkType.choose) this.ask(line)
  }

  private say({ card, talk }: EventTalkingRow) {
    const { m_list } = this.contentPane
    for (let i = 0; i < m_list.numItems; i++) m_list.itemAt(i)!.alpha = SAID_BEFORE
    const bubble = m_list.addItem()
    bubble.alpha = 1
    bubble.m_state.selectedPage = this.onTheRight.includes(card) ? 'right' : 'left'
    bubble.m_talk.text = `${getCardConf(card)?.name}：${talk}`
    m_list.scrollToEnd()
  }

  private ask({ next, answer }: EventTalkingRow) {
    UIManager.openWin(WinType.StorylineChooseWin, { next, answer, callback: line => this.showLine(line) })
  }

  private goOn() {
    const { line } = this
    if (!line) return
    if (line.type === EventTalkType.choose) this.ask(line)
    else if (line.next[0]) this.showLine(line.next[0])
    else once(this, () => storylineCtrl.onCommitEvent(this.params.uid, line.id))
  }
}
