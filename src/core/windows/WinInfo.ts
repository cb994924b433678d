/** The registration of one window type: it makes its objects, and keeps one closed object for the next opening. */
import { BaseWindow } from '../BaseWindow.ts'
import { type WinStack, WinType } from '../Define.ts'
import { Log } from '../Log.ts'
import type { WindowManager } from '../UIManager.ts'
import type { Layers } from './Layers.ts'
import { Lazy } from './Lazy.ts'

export type WindowClass = new () => BaseWindow
export type WindowCode = WindowClass | Lazy<WindowClass>

const KEPT_FOR_MS = 3_600_000

/** Holds the place of a window whose code is on its way: a window like any other, which never finishes loading. */
class StandIn extends BaseWindow {
  protected override doInitRes() {
    this.addSource({ loaded: false, load() {} })
  }
}

interface Registration {
  type: WinType
  code: WindowCode
  stack: WinStack
  full: boolean
  manager: WindowManager
}

export class WinInfo {
  readonly type: WinType
  readonly stack: WinStack
  readonly full: boolean
  cacheObj?: BaseWindow
  private cacheModify = 0
  private readonly code: WindowCode
  private readonly manager: WindowManager

  constructor({ type, code, stack, full, manager }: Registration) {
    this.type = type
    this.code = code
    this.stack = stack
    this.full = full
    this.manager = manager
  }

  get lazyCode() {
    return this.code instanceof Lazy ? this.code : undefined
  }

  /** The kept object, a new one, or a stand-in that is replaced in `layers` when the code has come. */
  take(layers: Layers) {
    const kept = this.cacheObj
    this.cacheObj = undefined
    if (kept?.isReusable) return kept
    kept?.destroy()

    const { code } = this
    if (!(code instanceof Lazy)) return this.mark(new code())
    if (code.value) return this.mark(new code.value())
    const standIn = this.mark(new StandIn())
    code
      .load()
      .then(Made => standIn.destroyed || layers.replace(standIn, this.mark(new Made())))
      .catch(error => {
        Log.e(`The window ${WinType[this.type]} could not be loaded:`, error)
        standIn.destroy()
      })
    return standIn
  }

  /** Makes the kept object ahead, if its code is there, in small steps. */
  *prepare() {
    const Made = this.code instanceof Lazy ? this.code.value : this.code
    if (this.cacheObj || !Made) return
    this.cacheObj = this.mark(new Made())
    this.cacheModify = Date.now()
    yield* this.cacheObj.prepare()
  }

  putAway(win: BaseWindow) {
    if (!this.cacheObj && win.isShowing) win.hide(true)
    if (this.cacheObj || !win.isReusable || win instanceof StandIn) return win.destroy()
    this.cacheObj = win
    this.cacheModify = Date.now()
  }

  forget(win: BaseWindow) {
    if (this.cacheObj === win) this.cacheObj = undefined
  }

  clearCache(force: boolean) {
    const win = this.cacheObj
    if (!win || !(force || Date.now() - this.cacheModify > KEPT_FOR_MS)) return
    this.cacheObj = undefined
    Log.log(`dispose view: ${win.contentPane?.label ?? WinType[this.type]}`)
    win.destroy()
  }

  private mark(win: BaseWindow) {
    return Object.assign(win, { winType: this.type, winStack: this.stack, manager: this.manager })
  }
}
