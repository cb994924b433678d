/** The one gateway to the app's native side: calls to its handlers, and listeners for its callbacks. */
import { Native } from '../native/Native.ts'
import type { CallbackName, HandlerName } from '../native/NativeNames.ts'
import { type BridgeListener, BridgeListeners } from './bridge/BridgeListeners.ts'

type Target = object | undefined
type Listener<This, Payload> = (this: NoInfer<This>, payload: Payload, name: CallbackName) => void
type AnyListener = (this: never, payload: never, name: CallbackName) => void

const IS_DEV_PAGE = import.meta.env.VITE_DEV_PAGE === 'yes'

class Bridge {
  private readonly listeners = new BridgeListeners()
  private debug?: boolean

  constructor() {
    Native.listen((name, payload) => this.listeners.deliver(name, payload))
  }

  hasHandler(name: HandlerName) {
    return Native.hasHandler(name)
  }

  /** The handler's answer; nothing in a browser. */
  callHandler(name: HandlerName, payload = '') {
    return Native.doHandler(name, payload)
  }

  /** Nothing for an empty answer; a malformed one throws. */
  callHandlerJson<Answer>(name: HandlerName, payload = ''): Answer | undefined {
    const answer = this.callHandler(name, payload)
    return answer ? JSON.parse(answer) : undefined
  }

  /** Whether debug functions are shown: as the app says, which is asked once, or on the page of `npm run dev`. */
  isDebug() {
    this.debug ??= this.callHandlerJson<{ debug?: boolean }>('app.debug')?.debug ?? IS_DEV_PAGE
    return this.debug
  }

  /** Listens until removed, once for each function and target. With `json` the payload comes parsed. */
  regEvent<T extends Target>(name: CallbackName, func: Listener<T, string>, target?: T, json?: false): void
  regEvent<T extends Target, Json>(name: CallbackName, func: Listener<T, Json>, target: T, json: true): void
  regEvent(name: CallbackName, func: AnyListener, target?: object, json = false) {
    this.listeners.addLasting(name, listener(func, target, json))
  }

  /** Listens to the next callback only. Without a target, `json` may stand in its place. */
  regOnceEvent<T extends Target>(name: CallbackName, func: Listener<T, string>, target?: T, json?: false): void
  regOnceEvent<T extends Target, Json>(name: CallbackName, func: Listener<T, Json>, target: T, json: true): void
  regOnceEvent<Json>(name: CallbackName, func: Listener<undefined, Json>, json: true): void
  regOnceEvent(name: CallbackName, func: AnyListener, target?: object | boolean, json = false) {
    const once = typeof target === 'boolean' ? listener(func, undefined, target) : listener(func, target, json)
    this.listeners.addOnce(name, once)
  }

  /** Removes the first matching lasting listener and all matching one-time ones; of these, no target matches any. */
  delEvent(name: CallbackName, target?: object, func?: AnyListener) {
    this.listeners.remove(name, target ?? undefined, func)
  }

  /** `delEvent` for every name. */
  delAllEvent(target?: object) {
    this.listeners.removeEverywhere(target ?? undefined)
  }

  cleanEvent() {
    this.listeners.clear()
  }
}

function listener(func: AnyListener, target: Target, json: boolean) {
  return { func, target: target ?? undefined, json } as BridgeListener
}

export const BridgeMgr = new Bridge()
