/** Who listens to which callback of the native side, and the delivery to them. */
import { Log } from '../Log.ts'
import { parseLeniently } from './parseLeniently.ts'

export interface BridgeListener {
  func(payload: unknown, name: string): void
  target?: object
  /** Whether it wants the payload parsed. */
  json: boolean
}

export class BridgeListeners {
  private readonly lasting = new Map<string, BridgeListener[]>()
  private readonly once = new Map<string, BridgeListener[]>()

  addLasting(name: string, listener: BridgeListener) {
    const listeners = this.lasting.get(name) ?? []
    // The same function with the same target is one listener, whatever its `json` says: the first
    // registration stays as it is.
    if (listeners.some(({ func, target }) => func === listener.func && target === listener.target)) return
    this.lasting.set(name, [...listeners, listener])
  }

  /**
   * Duplicates are kept: a listener added twice is called twice by the next delivery.
   */
  addOnce(name: string, listener: BridgeListener) {
    this.once.set(name, [...(this.once.get(name) ?? []), listener])
  }

  /**
   * Takes away at most one lasting listener, the earliest whose target is identical, so a missing
   * target finds only listeners without one. Of the one-time listeners all that match go, and
   * there a missing target matches any. Without `func`, every function matches.
   */
  remove(name: string, target?: object, func?: unknown) {
    const hasFunc = (listener: BridgeListener) => !func || listener.func === func
    const lasting = this.lasting.get(name) ?? []
    const first = lasting.find(listener => listener.target === target && hasFunc(listener))
    const keptLasting = lasting.filter(listener => listener !== first)
    const keptOnce = this.once
      .get(name)
      ?.filter(listener => (target && listener.target !== target) || !hasFunc(listener))
    this.lasting.set(name, keptLasting)
    this.once.set(name, keptOnce ?? [])
  }

  removeEverywhere(target?: object) {
    for (const name of new Set([...this.lasting.keys(), ...this.once.keys()])) this.remove(name, target)
  }

  clear() {
    this.lasting.clear()
    this.once.clear()
  }

  deliver(name: string, payload: string) {
    const listeners = [...(this.lasting.get(name) ?? []), ...(this.once.get(name) ?? [])]
    // Emptied before the calls: a listener that registers itself again while it runs then waits
    // for the next delivery, instead of being deleted after this one.
    this.once.delete(name)
    // Parsed at most once, so all listeners with `json` share one object, and a change by one is
    // seen by the next.
    const parsed = listeners.some(listener => listener.json) ? parse(payload) : undefined
    for (const { func, target, json } of listeners) {
      try {
        func.call(target, json ? parsed?.value : payload, name)
      } catch (error) {
        // The native side can do nothing with it, and the others would never hear of a payment or a login.
        Log.e(error)
      }
    }
    // Logged only after the delivery: the listeners have already had the leniently read value.
    if (parsed?.error) Log.e(parsed.error)
  }
}

function parse(payload: string): { value: unknown; error?: unknown } {
  try {
    return { value: JSON.parse(payload) }
  } catch (error) {
    return { value: parseLeniently(payload), error }
  }
}
