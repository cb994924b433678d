/** Shows what was drawn, one draw after the other: none takes the place of another that the player has yet to see. */
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { StampData } from '../stampalbum/StampData.ts'
import { CardData } from './CardData.ts'
import type { Draw } from './cardDefine.ts'

const ANIMATION_SECONDS = 3.5
const RESULTS = [WinType.DrawOneResult, WinType.DrawTenResult]

export class DrawShows {
  private waiting: { draw: Draw; firstGetIds: readonly number[] }[] = []
  private isAnimating = false

  init() {
    this.waiting = []
    this.isAnimating = false
    EventManager.regEvent(EventType.CloseWin, win => RESULTS.includes(win.winType) && this.continue(), this)
  }

  /** To be called before the album learns of the cards: when their turn comes, it knows them. */
  add(draw: Draw) {
    const firstGetIds = [...new Set(draw.cardId)].filter(cardId => StampData.isFirstGet(cardId))
    this.waiting.push({ draw, firstGetIds })
    this.showNext()
  }

  /** In the next tick, when the closed result has left its place. */
  private continue() {
    if (this.waiting.length > 0) TimerManager.scheduleOnce(this.showNext, this)
  }

  private showNext() {
    if (this.isAnimating || RESULTS.some(type => UIManager.isWinShowing(type))) return
    const next = this.waiting.shift()
    if (!next) return
    const { draw, firstGetIds } = next
    CardData.checkNewCard(firstGetIds)
    if (CardData.isJumpAni) return showResult(draw)
    this.isAnimating = true
    UIManager.openWin(WinType.DrawCardAni, { type: draw.cardId.length === 1 ? 1 : 10, data: draw })
    const end = () => {
      this.isAnimating = false
      showResult(draw)
    }
    TimerManager.scheduleOnce(end, this, ANIMATION_SECONDS)
  }
}

function showResult(draw: Draw) {
  if (draw.cardId.length > 1) return UIManager.openWin(WinType.DrawTenResult, draw)
  const cardId = CardData.newCardIdList.shift()
  UIManager.openWin(WinType.DrawOneResult, draw)
  if (cardId !== undefined) UIManager.openWin(WinType.newCardAniWin, { cardId })
}
