/** Opens and closes windows by their type. Each layer has a stack of them, and only its top is shown. */
import { findView, Root, type View } from '../gui/index.ts'
import type { BaseWindow } from './BaseWindow.ts'
import { SceneOrder, WinStack, type WinType } from './Define.ts'
import { Log } from './Log.ts'
import { hintAtTop } from './windows/closeOnBlankTap.ts'
import { EmptyCheck } from './windows/EmptyCheck.ts'
import type { FlyingWinType } from './windows/Flight.ts'
import { Layers } from './windows/Layers.ts'
import { loadWhenIdle } from './windows/loadWhenIdle.ts'
import { PackageViews } from './windows/PackageViews.ts'
import { isDialogLayer } from './windows/ShowOrder.ts'
import { type WindowCode, WinInfo } from './windows/WinInfo.ts'

/** The parameters of each window. Features merge theirs in; a window without an entry takes none. */
export interface WinParams extends Record<never, never> {}

/** How a window can tell that the player has not opened it by hand. */
export interface AutoOpen {
  autoOpen?: boolean
}

export type ParamsOf<Type extends WinType> = {
  [One in WinType]: One extends keyof WinParams ? WinParams[One] : undefined
}[Type]

export type ShowCallback = (win: BaseWindow) => void

/** The parameters as an argument, and what follows. A type that is only known at run time, as from a table, takes any. */
export type Opening<Type extends WinType, Rest extends unknown[] = []> = WinType extends Type
  ? [params?: unknown, ...Rest]
  : undefined extends ParamsOf<Type>
    ? [params?: ParamsOf<Type>, ...Rest]
    : [params: ParamsOf<Type>, ...Rest]

/** The parameters of a window that the player does not open by hand: a record tells it so. */
export function autoOpened(params?: unknown) {
  const given = params ?? {}
  return typeof given === 'object' ? Object.assign(given, { autoOpen: true }) : given
}

export class WindowManager {
  /** Set by the main screen: its button that a window flies from and back to. */
  flyButtonOf?: (type: FlyingWinType) => View | undefined

  private readonly infos = new Map<WinType, WinInfo>()
  private readonly _winName = new Map<string, WinType>()
  private readonly layers = new Layers(win => this.putAway(win))
  private readonly emptyCheck = new EmptyCheck(this)

  init() {
    this.clearCacheWins(true)
    this.infos.clear()
    this.layers.clear()
    Root.instance.layer.zIndex = SceneOrder.UIRoot
  }

  /** The first registration of a type stays. */
  regWin(type: WinType, code: WindowCode, stack: WinStack, full = false) {
    if (!this.infos.has(type)) this.infos.set(type, new WinInfo({ type, code, stack, full, manager: this }))
  }

  /** Fetches the code of these windows or of all in idle time, so that they show at once when their package is loaded. */
  preloadWins(types?: WinType[]) {
    const windows = (types ?? [...this.infos.keys()]).flatMap(type => this.infos.get(type)?.lazyCode ?? [])
    return loadWhenIdle(types ? windows : [...PackageViews.all, ...windows])
  }

  /** For idle time, in small steps: runs the `doInit` of a large window, and keeps it like a closed one. It has no `params` yet. */
  *prepareWin(type: WinType) {
    const info = this.infos.get(type)
    if (info && !this.layers.find(info)) yield* info.prepare()
  }

  /** Tips and notices pile up; any other window that is in its stack already comes back to the top. */
  openWin<Type extends WinType>(type: Type, ...opening: Opening<Type, [callback?: ShowCallback]>): void
  openWin(type: WinType, params?: unknown, callback?: ShowCallback) {
    const info = this.registered(type)
    if (!info) return
    Log.log('openwin', type)
    for (const win of [info.cacheObj, this.layers.find(info)]) win?.endFlyOut()

    const pilesUp = info.stack === WinStack.Tip || info.stack === WinStack.Notify
    const present = pilesUp ? undefined : this.layers.find(info)
    if (present) this.emptyCheck.after(() => this.layers.bringBack(present, params, callback))
    else this.layers.push(info.take(this.layers), params, callback)
  }

  /** Closes the whole layer, if this window is its top. */
  closeWin(type: WinType) {
    const win = this.registered(type) && this.getWin(type)
    if (win) this.emptyCheck.after(() => this.layers.closeFromTop(win.winStack))
  }

  /** Closes this window, if it is the top of its layer, and shows the one below. */
  closeWinAlone(type: WinType) {
    const win = this.registered(type) && this.getWin(type)
    if (win) this.closeTop(win)
  }

  /** Toasts and the main screen's effects always stay. Raises no `UIStackEmpty`. */
  closeAllWinBut(kept: WinStack[] = []) {
    this.layers.closeAll(layer => ![...kept, WinStack.MsgTip, WinStack.MainEffect].includes(layer))
  }

  closeAllDialogBut(kept: WinStack[] = []) {
    this.layers.closeAll(layer => isDialogLayer(layer) && !kept.includes(layer))
  }

  /** The top of the type's layer if it is of that type: shown or not, and perhaps still loading. */
  getWin(type: WinType) {
    const top = this.layers.top(this.infos.get(type)?.stack ?? WinStack.None)
    return top?.winType === type ? top : undefined
  }

  isWinShowing(type: WinType) {
    return this.getWin(type)?.isShowing ?? false
  }

  isWinRegistered(type: WinType) {
    return this.infos.has(type)
  }

  isWinFull(type: WinType) {
    return this.infos.get(type)?.full ?? false
  }

  /** Guide, toasts, effects and masks do not count. */
  isTopWin(type: WinType) {
    return this.getWinList().findLast(win => win.winStack < WinStack.Guide)?.winType === type
  }

  /** By the name of its content, once it has been shown. */
  getWinId(name: string) {
    return this._winName.get(name)
  }

  /** The shown windows, the lowest first. */
  getWinList(leftOut: WinStack[] = []) {
    return this.layers.shown.filter(win => !leftOut.includes(win.winStack))
  }

  sortShowingWins() {
    const wins = this.getWinList()
    for (const [place, win] of wins.entries()) win.zIndex = place
    hintAtTop(wins.filter(win => !this.isWinFull(win.winType)))
  }

  /** "BuildingWin:buildProduceComp.produce_list.[0]"; the window may also be given by its number. */
  searchUIObject(path: string) {
    const [name, inside] = path.split(':')
    const type = /^\d/.test(name) ? Number.parseInt(name, 10) : this.getWinId(name)
    const content = type && inside ? this.getWin(type)?.contentPane : undefined
    return content && findView(content, inside)
  }

  /** Raises `UIStackEmpty` in the next tick if no dialogue is open, now and then. */
  checkWinStackEmpty() {
    this.emptyCheck.run()
  }

  isWinStackEmpty() {
    return !this.layers.holdDialog
  }

  /** Disposes the closed windows that have been kept for an hour, or all. */
  clearCacheWins(force = false) {
    for (const info of this.infos.values()) info.clearCache(force)
  }

  /** For `BaseWindow`. */
  handleWinShow(win: BaseWindow) {
    const name = win.contentPane?.label
    if (name && !this._winName.has(name)) this._winName.set(name, win.winType)
    this.sortShowingWins()
  }

  /** For `BaseWindow`. One that is covered stays in its stack and comes back. */
  handleWinHide(win: BaseWindow) {
    if (this.layers.top(win.winStack) === win) this.closeTop(win)
    this.sortShowingWins()
  }

  /** For `BaseWindow`: whoever has destroyed it, it keeps no place. */
  handleWinDestroyed(win: BaseWindow) {
    this.handleWinHide(win)
    this.layers.remove(win)
    this.infos.get(win.winType)?.forget(win)
  }

  private closeTop(win: BaseWindow) {
    this.emptyCheck.after(() => this.layers.closeTop(win))
  }

  private putAway(win: BaseWindow) {
    const info = this.infos.get(win.winType)
    if (info) info.putAway(win)
    else win.destroy()
  }

  private registered(type: WinType) {
    if (!this.infos.has(type)) Log.e('窗口未注册', type)
    return this.infos.get(type)
  }
}

export const UIManager = new WindowManager()
