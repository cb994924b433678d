/** The app's native side as the page sees it: texts in, texts out. A browser has only the page's own advertisements. */
import type { HandlerMgr } from './HandlerMgr.ts'
import type { HandlerName } from './NativeNames.ts'
import { PageAds } from './PageAds.ts'

export const Native = {
  /** Whether the page runs inside an app shell. */
  get isApp(): boolean {
    return globalThis.HandlerMgr !== undefined
  },

  hasHandler(name: HandlerName): boolean {
    return ownerOf(name)?.hasHandler(name) ?? false
  },

  /** The handler's answer, which may be empty; nothing where nobody could have one. */
  doHandler(name: HandlerName, payload = ''): string | undefined {
    const owner = ownerOf(name)
    return owner && (owner.doHandler(name, payload) ?? '')
  },

  /** Names the one function that hears every callback of the native side. */
  listen(listener: (name: string, payload: string) => void) {
    globalThis.BridgeMgrEventCallback = (name, payload) => listener(name, payload ?? '')
  },
}

/** An app that plays advertisements has all of that service to itself. */
function ownerOf(name: HandlerName): HandlerMgr | undefined {
  const app = globalThis.HandlerMgr
  return name.startsWith('sdk.ad.') && !app?.hasHandler('sdk.ad.play.ad') ? PageAds : app
}
