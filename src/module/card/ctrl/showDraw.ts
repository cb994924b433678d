/** Opens what shows a draw: the animation unless the player skips it, then the result. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { WinType } from '../../../core/Define.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { CardData } from '../CardData.ts'

/**
 * Decides from the number of card ids in a draw which windows open and when. With the animation
 * skipped the result opens at once, otherwise a timer opens it 3.5 seconds after the animation
 * begins. Both ways run the same `showResult`.
 */
type Draw = Proto.Card.G2C_CardRaffle

declare module '../../../core/UIManager.ts' {
  interface WinParams {
    [WinType.DrawCardAni]: { type: 1 | 10; data: Draw }
    [WinType.DrawOneResult]: Draw
    [WinType.DrawTenResult]: Draw
    [WinType.newCardAniWin]: { cardId: number; isTen?: boolean }
  }
}

const ANIMATION_SECONDS = 3.5

export function showDraw(draw: Draw, timerTarget: object) {
  const count = draw.cardId.length
  // There are result windows for one card and for ten; a draw of another size shows nothing.
  if (count !== 1 && count !== 10) return
  const showResult = () => (count === 1 ? showOne(draw) : UIManager.openWin(WinType.DrawTenResult, draw))
  if (CardData.isJumpAni) return showResult()
  UIManager.openWin(WinType.DrawCardAni, { type: count, data: draw })
  TimerManager.scheduleOnce(showResult, timerTarget, ANIMATION_SECONDS)
}

function showOne(draw: Draw) {
  // Taking the id off the list keeps the same card from being introduced again.
  const cardId = CardData.newCardIdList.shift()
  UIManager.openWin(WinType.DrawOneResult, draw)
  if (cardId !== undefined) UIManager.openWin(WinType.newCardAniWin, { cardId })
}
