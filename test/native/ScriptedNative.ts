/** A native side for tests: it answers as its scripts say, and notes every call. */
import type { HandlerMgr } from '../../src/native/HandlerMgr.ts'
import type { CallbackName, HandlerName } from '../../src/native/NativeNames.ts'

/** A record travels as JSON. */
type Payload = string | object
export type CallBack = (name: CallbackName, payload?: Payload) => void

/** By handler name: its fixed answer, or a function that may answer and may call back. */
export type Script = {
  [Name in HandlerName]?: string | Record<string, unknown> | ((payload: string, callBack: CallBack) => unknown)
}

export class ScriptedNative implements HandlerMgr {
  /** In order; also those of handlers that don't exist. */
  readonly calls: { name: string; payload: string }[] = []
  /** While true, the scripts' callbacks wait for `release`; else they arrive before the handler returns. */
  late = false
  private readonly handlers = new Map<string, Script[HandlerName]>()
  private readonly held: Parameters<CallBack>[] = []

  /** Makes the page an app with these handlers, until `uninstall`. */
  static install(...scripts: Script[]): ScriptedNative {
    const native = new ScriptedNative()
    for (const script of scripts) native.use(script)
    globalThis.HandlerMgr = native
    return native
  }

  uninstall() {
    globalThis.HandlerMgr = undefined
  }

  /** Adds handlers or replaces them; `undefined` takes one away. */
  use(script: Script) {
    for (const [name, handler] of Object.entries(script)) this.handlers.set(name, handler)
  }

  hasHandler(name: string): boolean {
    return this.handlers.get(name) !== undefined
  }

  doHandler(name: string, payload: string): string {
    this.calls.push({ name, payload })
    const handler = this.handlers.get(name)
    return asText(typeof handler === 'function' ? handler(payload, this.answerLater) : handler)
  }

  payloadsOf(name: HandlerName): string[] {
    return this.calls.filter(call => call.name === name).map(call => call.payload)
  }

  /** Speaks unasked, at once. */
  callBack(name: CallbackName, payload?: Payload) {
    globalThis.BridgeMgrEventCallback?.(name, asText(payload))
  }

  /** Delivers the callbacks that are waiting; those that they bring about wait for the next time. */
  release() {
    for (const [name, payload] of this.held.splice(0)) this.callBack(name, payload)
  }

  private readonly answerLater: CallBack = (name, payload) => {
    if (this.late) this.held.push([name, payload])
    else this.callBack(name, payload)
  }
}

const asText = (value: unknown) => (typeof value === 'string' ? value : (JSON.stringify(value) ?? ''))
