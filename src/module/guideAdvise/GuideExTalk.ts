/** What the guide says about its target: a bubble above or below it, or a speaker whose lines are tapped away. */
import type { GuideExRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { type Rect, Screen } from '../../engine/index.ts'
import { arrangeNow, type View } from '../../gui/index.ts'
import { peopleData } from '../../map/people/peopleData.ts'
import { UI_GuideExTalk } from '../../ui/GuideAdvise/UI_GuideExTalk.ts'

const DISTANCE = 100
const EDGE = 20
const GAP = 8

export class GuideExTalk extends BaseComp(UI_GuideExTalk) {
  /** The skip button, which the words leave in sight. */
  wayOut?: View
  private stage?: GuideExRow
  private lines: GuideExRow['talk'] = []
  private onRead?: () => void

  protected override doInit() {
    this.opaque = true
    this.onTap = () => this.onBtnNext()
  }

  /** Ends when all has been read. The last line without a speaker stays, and waits for nothing. */
  initTalk(stage: GuideExRow, rect?: Rect) {
    this.stage = stage
    this.lines = [...stage.talk]
    this.visible = this.lines.length > 0
    return new Promise<void>(resolve => {
      this.onRead = resolve
      if (this.visible) this.updateTalk()
      else resolve()
      this.setTalkPos(rect)
    })
  }

  /** Next to the target, in that half of the screen where there is more room. */
  setTalkPos(rect?: Rect) {
    if (!rect || !this.stage || this.m_photo.visible) return
    arrangeNow()
    const { width, height } = this.m_group
    const [right = 0, up = 0] = this.stage.talk_offset
    const isBelowMiddle = rect.y > Screen.height / 2
    const y = isBelowMiddle ? rect.y - DISTANCE - height : rect.y + rect.height + DISTANCE
    this.m_group.x = (Screen.width - width) / 2 + right
    this.m_group.y = this.besideWayOut(Math.min(Math.max(y - up, EDGE), Screen.height - height - EDGE), height)
  }

  private besideWayOut(y: number, height: number) {
    if (!this.wayOut?.shown) return y
    const button = this.wayOut.rectIn()
    const below = button.y + button.height
    return y < below && y + height > button.y ? below + GAP : y
  }

  private updateTalk() {
    const line = this.lines.shift()
    if (!line) return
    this.m_talk.text = line.talk
    this.m_photo.visible = line.people > 0
    if (line.people) this.m_photo.url = peopleData.getFullPhoto(line.people) ?? ''
    this.touchable = line.people > 0 || this.lines.length > 0
    if (!this.touchable) this.onRead?.()
  }

  private onBtnNext() {
    if (this.lines.length > 0) return this.updateTalk()
    this.visible = false
    this.onRead?.()
  }
}
