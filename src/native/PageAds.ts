/** The page's own advertisement service, for where no app offers one: `index.html` has its card, which pays after a while. */
import type { HandlerMgr } from './HandlerMgr.ts'
import type { CallbackName, HandlerName } from './NativeNames.ts'

const WATCHED = 'watched'

class AdvertisementCard implements HandlerMgr {
  /** How long it stands. Tests shorten it. */
  seconds = 5

  hasHandler(name: string) {
    const offered: string[] = ['sdk.ad.is.loading', 'sdk.ad.play.ad'] satisfies HandlerName[]
    return offered.includes(name) && this.card !== null
  }

  doHandler(name: string, payload: string) {
    if (name === 'sdk.ad.play.ad') this.play(JSON.parse(payload).cmdId)
    return name === 'sdk.ad.is.loading' && !this.card?.open ? '1' : ''
  }

  private get card() {
    return (globalThis.document?.getElementById('ad') ?? null) as HTMLDialogElement | null
  }

  private play(cmdId: string) {
    const { card } = this
    const countdown = card?.querySelector('b')
    if (!card || !countdown) return
    let left = this.seconds
    countdown.textContent = String(left)
    const timer = setInterval(() => {
      countdown.textContent = String(--left)
      if (left <= 0) card.close(WATCHED)
    }, 1000)
    card.onclose = () => {
      clearInterval(timer)
      const name: CallbackName = card.returnValue === WATCHED ? 'sdk.ad.send.data' : 'sdk.ad.del.data'
      globalThis.BridgeMgrEventCallback?.(name, cmdId)
    }
    card.returnValue = ''
    card.showModal()
  }
}

export const PageAds = new AdvertisementCard()
