/** The app's native side as the page sees it: texts in, texts out. In a browser no handler exists. */
import type {} from './HandlerMgr.ts'
import type { HandlerName } from './NativeNames.ts'

export const Native = {
  /** Whether the page runs inside an app shell. */
  get isApp(): boolean {
    return globalThis.HandlerMgr !== undefined
  },

  hasHandler(name: HandlerName): boolean {
    return globalThis.HandlerMgr?.hasHandler(name) ?? false
  },

  /** The handler's answer, which may be empty; nothing in a browser. */
  doHandler(name: HandlerName, payload = ''): string | undefined {
    return Native.isApp ? (globalThis.HandlerMgr?.doHandler(name, payload) ?? '') : undefined
  },

  /** Names the one function that hears every callback of the native side. */
  listen(listener: (name: string, payload: string) => void) {
    globalThis.BridgeMgrEventCallback = (name, payload) => listener(name, payload ?? '')
  },
}
