/** The two globals through which an app shell and the page reach each other. */
export interface HandlerMgr {
  /** Returns at once; what takes time is answered through `BridgeMgrEventCallback`. */
  doHandler(name: string, payload: string): string | null | undefined
  hasHandler(name: string): boolean
}

declare global {
  /** Put there by the app shell before the page's script runs. A browser has none. */
  var HandlerMgr: HandlerMgr | undefined
  /** Put there by the page; the app shell calls it. */
  var BridgeMgrEventCallback: ((name: string, payload?: string | null) => void) | undefined
}
