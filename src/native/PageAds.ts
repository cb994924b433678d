/** The page's own advertisement service, for where no app offers one: a card that counts down, and then pays. */
import type { HandlerMgr } from './HandlerMgr.ts'
import type { CallbackName, HandlerName } from './NativeNames.ts'

/**
 * Typed as plain strings so that `includes` takes any name, while `satisfies` still checks the
 * spelling of both.
 */
const OFFERED: string[] = ['sdk.ad.is.loading', 'sdk.ad.play.ad'] satisfies HandlerName[]
const WATCHED = 'watched'
const CARD = `
  <style>
    #ad { width: min(300px, 80vw); box-sizing: border-box; padding: 28px 20px; border: 2px solid #5b3a3a;
      border-radius: 20px; background: #fff7e6; color: #5b3a3a; text-align: center;
      font: 16px/1.5 "Game heavy", "More heavy", sans-serif; }
    #ad::backdrop { background: #0009; }
    #ad b { display: block; font-size: 56px; line-height: 1.3; }
    #ad p { margin: 0 0 20px; }
    #ad button { padding: 9px 30px; border: 2px solid #5b3a3a; border-radius: 16px; background: #fff; color: inherit;
      font: inherit; cursor: pointer; }
  </style>
  这里没有接入广告服务
  <b role="timer"></b>
  <p>秒后发放奖励</p>
  <form method="dialog"><button>关闭</button></form>`

/**
 * Stands in for an app's handlers. A play call returns at once with an empty text, and the outcome
 * follows through the global callback when the dialog closes.
 */
class AdvertisementCard implements HandlerMgr {
  /** How long it stands. Tests shorten it. */
  seconds = 5
  /**
   * While a card stands, 'sdk.ad.is.loading' is answered with an empty text and not with '1'.
   */
  private isShown = false

  /** On Node there is no page to show it. */
  hasHandler(name: string) {
    return OFFERED.includes(name) && globalThis.document !== undefined
  }

  doHandler(name: string, payload: string) {
    // Parsed for this handler only, since an empty payload is not JSON and would throw.
    if (name === 'sdk.ad.play.ad') this.play(JSON.parse(payload).cmdId)
    return name === 'sdk.ad.is.loading' && !this.isShown ? '1' : ''
  }

  private play(cmdId: string) {
    const card = Object.assign(document.createElement('dialog'), { id: 'ad', innerHTML: CARD })
    const countdown = card.querySelector('b')!
    let left = this.seconds
    countdown.textContent = String(left)
    const timer = setInterval(() => {
      countdown.textContent = String(--left)
      // With 5 seconds the card shows 5, then 4 down to 0 at each tick, and closes at the fifth.
      if (left <= 0) card.close(WATCHED)
    }, 1000)
    // The countdown, the button and the Escape key all end here, so the timer stops and one
    // callback goes out per card. Only the countdown sets WATCHED.
    card.onclose = () => {
      clearInterval(timer)
      card.remove()
      this.isShown = false
      const name: CallbackName = card.returnValue === WATCHED ? 'sdk.ad.send.data' : 'sdk.ad.del.data'
      globalThis.BridgeMgrEventCallback?.(name, cmdId)
    }
    // showModal throws for a dialog that is not in the document, so appending comes first.
    document.body.append(card)
    card.showModal()
    this.isShown = true
  }
}

export const PageAds = new AdvertisementCard()
