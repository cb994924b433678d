/** Lets a window grow out of its button on the main screen and shrink back into it. Most come and go at once. */
import { guarded } from '../../engine/index.ts'
import { arrangeNow, centreOf, ValueTween } from '../../gui/index.ts'
import type { BaseWindow } from '../BaseWindow.ts'
import { WinType } from '../Define.ts'

const FLYING = [
  WinType.SignIn,
  WinType.MonthlyCardWin,
  WinType.PassWin,
  WinType.RankWin,
  WinType.GiftBagWin,
  WinType.FirstChargeWin,
  WinType.CardGiftWin,
  WinType.CardGiftWin2,
  WinType.CardGiftWin3,
  WinType.DecorationWin,
  WinType.WonderWin,
] as const
export type FlyingWinType = (typeof FLYING)[number]

const SECONDS = 0.2
const SMALLEST = 0.1

export class Flight {
  isLeaving = false
  private isUnderWay = false

  constructor(private readonly win: BaseWindow) {}

  flyIn() {
    if (this.flies) this.fly(SMALLEST, 1, () => this.land())
  }

  /** Takes the window off the root at its end. */
  flyOut() {
    if (!this.flies) return this.win.hideImmediately()
    this.fly(1, SMALLEST, () => this.win.hideImmediately())
    this.isLeaving = true
  }

  /** Ends a flight where the content belongs. */
  land() {
    if (!this.isUnderWay) return
    this.isUnderWay = this.isLeaving = false
    ValueTween.stop(this.win)
    this.place(1, [0, 0])
    this.win.contentPane.touchable = true
  }

  private get flies() {
    return FLYING.some(type => type === this.win.winType) && !!this.win.contentPane
  }

  private fly(from: number, to: number, onEnd: () => void) {
    this.land()
    this.isUnderWay = true
    this.win.contentPane.touchable = false
    this.win.contentPane.setPivot(0.5, 0.5)
    let way = [0, 0]
    guarded(() => {
      way = this.wayToButton() ?? way
    })
    ValueTween.start(this.win, { from, to, seconds: SECONDS, onStep: scale => this.place(scale, way), onEnd })
  }

  /** Beside the layout, so that the content stays centred if the screen is turned meanwhile. */
  private place(scale: number, way: number[]) {
    const content = this.win.contentPane
    if (content.destroyed) return
    content.scale.set(scale)
    for (const axis of [0, 1] as const) content.moveBy(axis, way[axis] * (1 - scale))
  }

  private wayToButton() {
    const { manager, winType } = this.win
    const main = manager.getWin(WinType.MainWin)
    const button = main?.contentPane && manager.flyButtonOf?.(winType as FlyingWinType)
    if (!button) return undefined
    arrangeNow()
    const [start, end] = [centreOf(this.win.contentPane), centreOf(button)]
    return [end.x - start.x, end.y - start.y]
  }
}
