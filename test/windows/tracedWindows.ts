/** Windows for tests on Node: they tell of their hooks, and the test says when their package and code arrive. */
import { beforeEach, vi } from 'vitest'
import { BaseWindow } from '../../src/core/BaseWindow.ts'
import { EventType, WinStack, WinType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { Log } from '../../src/core/Log.ts'
import { ResManager } from '../../src/core/ResManager.ts'
import { SoundManager } from '../../src/core/SoundManager.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { UIManager } from '../../src/core/UIManager.ts'
import { Engine } from '../../src/engine/index.ts'
import { Component, type Package, Packages, Root } from '../../src/gui/index.ts'

/** A and B share a layer with Fly, which flies; C lies in another one. */
export const WINDOWS = {
  Main: [WinType.MainWin, WinStack.Main],
  A: [WinType.Bag, WinStack.Win],
  B: [WinType.Options, WinStack.Win],
  Fly: [WinType.SignIn, WinStack.Win],
  C: [WinType.TaskBox, WinStack.Win2],
  Tip: [WinType.ItemDesc, WinStack.Tip],
  Toast: [WinType.TipsMsg, WinStack.MsgTip],
} satisfies Record<string, [WinType, WinStack]>
export type Name = keyof typeof WINDOWS
export const NAMES = Object.keys(WINDOWS) as Name[]

export const typeOf = (name: Name): WinType => WINDOWS[name][0]
/**
 * Looks backwards from the window's type, so no two names in `WINDOWS` may share a `WinType`. A
 * window of an unlisted type gives undefined.
 */
export const nameOf = (win: BaseWindow) => NAMES.find(name => typeOf(name) === win.winType)

const told: string[] = []
/**
 * `void` drops the new length that `push` returns, so `tell` can stand in where a callback should
 * give nothing back.
 */
export const tell = (news: string) => void told.push(news)
/** What has happened since the last time. */
export const news = () => told.splice(0).join(', ')

/** What a hook does the next time, such as `once.set('A shown', win => win.hide())`. */
export const once = new Map<string, (win: BaseWindow) => void>()

export class Traced extends BaseWindow {
  protected override doInitRes() {
    // `Try` is the package for which the `Packages.get` mock below reports a dependency, on
    // `Base`.
    this.initRes('ui://Try/Content')
  }
  protected override doInit() {
    this.contentPane = Object.assign(new Component(), { label: nameOf(this), width: 300, height: 200, opaque: true })
    this.trace('init')
  }
  protected override doShown() {
    this.trace('shown')
  }
  protected override doHide() {
    this.trace('hide')
  }
  /**
   * The step is told before its action runs, so whatever the action sets off comes later in the
   * news. The entry is deleted first as well: an action that brings the same hook about again does
   * not repeat itself, and it may set a new entry for the same step.
   */
  private trace(hook: string) {
    const step = `${nameOf(this)} ${hook}`
    const act = once.get(step)
    once.delete(step)
    tell(step)
    act?.(this)
  }
}

export const open = (name: Name, params?: unknown) => UIManager.openWin(typeOf(name), params)
export const get = (name: Name) => UIManager.getWin(typeOf(name))!

/** What lies on the root, the lowest first. */
export const onScreen = () =>
  (Root.instance.children as BaseWindow[]).toSorted((one, other) => one.zIndex - other.zIndex)
/**
 * Gives a line such as `Main A Tip`, with the topmost window last.
 */
export const screen = () => onScreen().map(nameOf).join(' ')

/**
 * The whole time passes in one step, not frame by frame, and the engine moves before the timers
 * do.
 */
export function play(seconds: number) {
  Engine.step(seconds)
  TimerManager.doUpdate(seconds)
}

export function initServices() {
  TimerManager.init()
  EventManager.init()
  UIManager.init()
}

export function registerAll() {
  // All names share one class, so only the registered type tells the windows apart.
  for (const name of NAMES) UIManager.regWin(typeOf(name), Traced, WINDOWS[name][1], name === 'Main')
}

/** Holds the package back until the result is called. */
export function delayPackage() {
  const waiting: (() => void)[] = []
  // Takes the place of the mock that calls `done` at once, until the next `beforeEach` sets that
  // one again.
  vi.mocked(ResManager.loadPackage).mockImplementation((_, done) => void waiting.push(done))
  return () => {
    // The list is emptied before the first callback runs: a package asked for meanwhile waits for
    // the next call, and no callback runs twice.
    for (const done of waiting.splice(0)) done()
  }
}

export function traceEvents() {
  EventManager.regEvent(EventType.OpenWin, win => tell(`OpenWin ${nameOf(win)}`), told)
  EventManager.regEvent(EventType.CloseWin, win => tell(`CloseWin ${nameOf(win)}`), told)
  EventManager.regEvent(EventType.UIStackEmpty, () => tell('empty'), told)
  EventManager.regEvent(EventType.WinVisibleChange, () => tell('visible'), told)
}

beforeEach(() => {
  once.clear()
  vi.restoreAllMocks()
  vi.spyOn(Log, 'log').mockImplementation(() => {})
  // Errors join the news instead of the console, so an unexpected one shows up in the next
  // comparison.
  for (const logged of [vi.spyOn(Log, 'e'), vi.spyOn(console, 'error')]) logged.mockImplementation(() => tell('error'))
  vi.spyOn(SoundManager, 'play').mockImplementation((group, name) => tell(`${group}>${name}`))
  vi.spyOn(ResManager, 'loadPackage').mockImplementation((_, done) => done())
  vi.spyOn(Packages, 'get').mockImplementation(name => ({ dependencies: name === 'Try' ? ['Base'] : [] }) as Package)
  let now = 0
  // Each reading is one higher than the last (1, 2, 3), so no two moments are equal and their
  // order does not hang on the machine's speed.
  vi.spyOn(Date, 'now').mockImplementation(() => ++now)
  UIManager.flyButtonOf = undefined
  initServices()
  // Comes last, to throw away what the former test left unread and what the set-up itself told.
  news()
})
