/** Plays a story line by line on a stage of three, and tells its caller whether it was played to its end. */
import type { StoryRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { ResManager } from '../../core/ResManager.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { endSeries } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { PictureAsset } from '../../engine/index.ts'
import { type Transition, ValueTween } from '../../gui/index.ts'
import { peopleData } from '../../map/people/peopleData.ts'
import type { UI_StorylineNpc } from '../../ui/Storyline/UI_StorylineNpc.ts'
import { UI_StorylineStoryDisplayWin } from '../../ui/Storyline/UI_StorylineStoryDisplayWin.ts'
import { mainData } from '../main/mainData.ts'
import { stageLights } from './stageLight.ts'
import { storylineCtrl } from './storylineCtrl.ts'
import { storylineData } from './storylineData.ts'

const BACKDROPS = 'texture/stage/'
const PLAYER = -1
const NOBODY = 0
const LIT = 0xffffff
/** Skin stays skin: the shade itself comes from `stageLights`. */
const DIMMED = 0xeeedfa
const BEHIND_SPEAKER = 3
/** How large people are when one, two or three stand on the stage: who speaks, and who lets another speak. */
const SIZES = [
  [1, 1],
  [1, 0.88],
  [0.94, 0.83],
]
const SECONDS_OF_STEP = 0.2
/** How far down a figure its eyes are: they stay at the same height. */
const EYES = 0.22
/** Height of a person's still picture, which the moving one matches. */
const PICTURE_HEIGHT = 560

/** The first branch, also where there is only one. */
const FIRST_BRANCH = 1

/** A place on the stage, and who stood there last: that figure need not be loaded again. */
interface Place {
  figure: UI_StorylineNpc
  enter: Transition
  leave: Transition
  person: number
  isTaken: boolean
  moving?: SpineNode
}

export class storylineStoryDisplayWin extends BaseWindow<
  WinType.StorylineStoryDisplayWin,
  UI_StorylineStoryDisplayWin
> {
  private places: Place[] = []
  private line?: StoryRow
  private readonly lights = stageLights()
  private callback: typeof this.params.callback

  protected override doInitRes() {
    this.initRes(UI_StorylineStoryDisplayWin.URL)
  }

  protected override doInit() {
    const view = UI_StorylineStoryDisplayWin.create()
    this.contentPane = view
    this.addBlackBg()
    this.enableBlankClose = false
    this.enableCenter = false
    this.places = [
      { figure: view.m_npc1, enter: view.m_aniNpcS1, leave: view.m_aniNpcH1, person: NOBODY, isTaken: false },
      { figure: view.m_npc2, enter: view.m_aniNpcS2, leave: view.m_aniNpcH2, person: NOBODY, isTaken: false },
      { figure: view.m_npc3, enter: view.m_aniNpcS3, leave: view.m_aniNpcH3, person: NOBODY, isTaken: false },
    ]
    for (const { figure } of this.places) figure.setPivot(0.5, EYES)
    // The phone may be turned in the middle of a line.
    view.m_stage.on('resized', () => this.spreadPeople())
    view.onTap = () => this.goOn()
    view.m_next.onTap = event => {
      event.stopPropagation()
      this.goOn()
    }
    view.m_jump.onTap = event => {
      event.stopPropagation()
      this.end(false)
    }
  }

  protected override doShown() {
    const { id, force, callback } = this.params
    this.callback = callback
    this.contentPane.m_jump.visible = !force
    this.contentPane.m_hint.play({ times: -1 })
    for (const place of this.places) {
      place.isTaken = false
      place.figure.visible = false
    }
    Log.log('display story:', id)
    this.showLine(id)
  }

  /** Whoever closed it: a story that is broken off has not been played. */
  protected override doHide() {
    endSeries()
    this.contentPane.m_hint.stop()
    UIManager.closeWinAlone(WinType.StorylineChooseWin)
    const { callback } = this
    this.callback = undefined
    callback?.(false, false)
  }

  private showLine(id: number) {
    const line = storylineData.getStoryCfg(id)
    if (!line) return this.end(true)
    this.line = line
    this.contentPane.m_bg.url = BACKDROPS + (line.evening ? 'evening' : 'day')
    this.showWords(line)
    for (const [i, place] of this.places.entries()) this.setPlace(place, line, i)
    this.spreadPeople()
    this.contentPane.m_next.visible = line.next.length === 1 && line.next[0] !== 0
    for (const next of line.next) fetchFaces(next)
    if (line.next.length > 1) this.ask(line)
  }

  private showWords({ npc, name, talk }: StoryRow) {
    const { m_state, m_name, m_head, m_talkNPC, m_talkVoiceover } = this.contentPane
    const isNarrated = npc !== PLAYER && npc <= NOBODY
    m_state.selectedPage = isNarrated ? 'voiceover' : 'npc'
    m_name.text = name
    if (isNarrated) m_talkVoiceover.text = talk
    else m_talkNPC.text = talk
    if (!isNarrated) m_head.url = (npc === PLAYER ? mainData.getPlayerHead() : peopleData.getCardHeadPhoto(npc)) ?? ''
  }

  private setPlace(place: Place, { npc, shownpc, active, evening }: StoryRow, index: number) {
    const { figure, enter, leave } = place
    const person = shownpc[index] ?? NOBODY
    if (person <= NOBODY) {
      if (!place.isTaken) return
      place.isTaken = false
      enter.stop()
      return leave.play({ onEnd: () => (figure.visible = false) })
    }
    leave.stop()
    figure.visible = true
    if (place.person !== person) dress(place, person)
    const isActive = active.includes(person)
    const [speaking, listening] = SIZES[shownpc.filter(each => each > NOBODY).length - 1]
    figure.tint = isActive ? LIT : DIMMED
    figure.filters = this.lights[evening ? 'evening' : 'day'][isActive ? 'speaks' : 'listens']
    step(figure, isActive ? speaking : listening, place.isTaken)
    figure.zIndex = person === npc ? BEHIND_SPEAKER + 1 : BEHIND_SPEAKER - index
    if (place.isTaken) return
    place.isTaken = true
    enter.play()
  }

  private spreadPeople() {
    const { width } = this.contentPane.m_stage
    for (const [i, { figure, isTaken }] of this.places.entries())
      if (isTaken) figure.x = (width * this.line!.pos[i]) / 100 - figure.width / 2
  }

  private ask({ next, answer }: StoryRow) {
    const callback = (line: number, branch: number) => this.take(line, branch)
    UIManager.openWin(WinType.StorylineChooseWin, { next, answer, callback })
  }

  /** A question that was left without an answer is asked again. */
  private goOn() {
    if (!this.line) return
    const { next } = this.line
    if (next.length > 1) this.ask(this.line)
    else if (next[0]) this.take(next[0], FIRST_BRANCH)
    else this.end(true)
  }

  private take(line: number, branch: number) {
    if (!this.params.ignoreServer) storylineCtrl.reqStoryRead(this.params.id, branch)
    this.showLine(line)
  }

  private end(isPlayed: boolean) {
    const { callback } = this
    this.callback = undefined
    this.hide(true)
    callback?.(isPlayed, !isPlayed)
  }
}

/** The same person with another face must not vanish while it is on its way. */
function fetchFaces(id: number) {
  const { npc = NOBODY, shownpc = [] } = storylineData.getStoryCfg(id) ?? {}
  const pictures = [peopleData.getCardHeadPhoto(npc), ...shownpc.map(person => peopleData.getFullPhoto(person))]
  for (const picture of pictures) if (picture) ResManager.loadRes(picture, PictureAsset, () => {})
}

/** Forward to speak, back to listen. Who has only come stands right at once. */
function step(figure: UI_StorylineNpc, size: number, isSeen: boolean) {
  const from = isSeen ? figure.scale.x : size
  ValueTween.start(figure, { from, to: size, seconds: SECONDS_OF_STEP, onStep: scale => figure.scale.set(scale) })
}

function dress(place: Place, person: number) {
  const { m_img, m_ani } = place.figure
  const display = peopleData.getDisplayAni(person)
  place.person = person
  place.moving?.destroy()
  place.moving = display && new SpineNode(display.res, node => node.play('animation', true))
  m_img.url = display ? '' : (peopleData.getFullPhoto(person) ?? '')
  if (!place.moving) return
  place.moving.setScale(m_img.height / PICTURE_HEIGHT)
  m_ani.node.addChild(place.moving)
}
