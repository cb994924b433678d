/**
 * The stack of windows of each layer. Showing and hiding run hooks that may open and close windows themselves, so a
 * window always leaves its stack before it is hidden, and the top is looked up anew afterwards.
 */
import type { BaseWindow } from '../BaseWindow.ts'
import type { WinStack, WinType } from '../Define.ts'
import type { ShowCallback } from '../UIManager.ts'
import { isDialogLayer, ShowOrder } from './ShowOrder.ts'

export class Layers {
  private readonly stacks = new Map<WinStack, BaseWindow[]>()

  constructor(private readonly putAway: (win: BaseWindow) => void) {}

  /** In drawing order. */
  get shown() {
    const tops = [...this.stacks.values()].flatMap(stack => stack.slice(-1))
    return tops.filter(win => win.isShowing).sort(ShowOrder.compare)
  }

  get holdDialog() {
    return [...this.stacks].some(([layer, stack]) => isDialogLayer(layer) && stack.length > 0)
  }

  top(layer: WinStack) {
    return this.stacks.get(layer)?.at(-1)
  }

  find({ type, stack }: { type: WinType; stack: WinStack }) {
    return this.stacks.get(stack)?.findLast(win => win.winType === type)
  }

  push(win: BaseWindow, params: unknown, showCallback?: ShowCallback) {
    const below = this.top(win.winStack)
    Object.assign(win, { params, showCallback, comesBack: false })
    this.stackOf(win.winStack).push(win)
    if (below?.isShowing) below.hide(true)
    this.showTop(win.winStack)
  }

  /** Closes what lies over it. If it is shown already, it keeps its parameters. */
  bringBack(win: BaseWindow, params: unknown, showCallback?: ShowCallback) {
    const layer = win.winStack
    const kept = this.stackOf(layer).splice(0)
    for (const above of kept.splice(kept.indexOf(win) + 1).reverse()) this.putAway(above)
    while (this.top(layer)) this.closeFromTop(layer)
    this.stackOf(layer).push(...kept.filter(one => !one.destroyed))
    if (!win.isShowing) Object.assign(win, { params, showCallback, comesBack: false })
    this.showTop(layer)
  }

  /** The window takes over all that has happened to its stand-in. */
  replace(standIn: BaseWindow, win: BaseWindow) {
    const { params, showCallback, showTurn, isShowing } = standIn
    const stack = this.stackOf(standIn.winStack)
    stack[stack.indexOf(standIn)] = Object.assign(win, { params, showCallback, showTurn, zIndex: standIn.zIndex })
    standIn.destroy()
    if (isShowing) win.show(showCallback, showTurn)
  }

  remove(win: BaseWindow) {
    const stack = this.stacks.get(win.winStack)
    if (stack?.includes(win)) stack.splice(stack.indexOf(win), 1)
  }

  closeTop(win: BaseWindow) {
    this.remove(win)
    this.putAway(win)
    this.showTop(win.winStack, true)
  }

  closeFromTop(layer: WinStack) {
    for (const win of this.stackOf(layer).splice(0).reverse()) this.putAway(win)
  }

  closeAll(closes: (layer: WinStack) => boolean) {
    for (const [layer, stack] of this.stacks) if (closes(layer)) for (const win of stack.splice(0)) this.putAway(win)
  }

  clear() {
    const all = [...this.stacks.values()].flat()
    this.stacks.clear()
    for (const win of all) win.destroy()
  }

  /**
   * One that only comes back keeps its place: what was opened from it in other layers still lies over it. A window that
   * was covered while it loaded still owes its callback; all others have none left.
   */
  private showTop(layer: WinStack, comesBack = false) {
    const covered = this.top(layer)
    if (covered?.isAnimating) this.landInStack(covered)
    const top = this.top(layer)
    if (top && !top.isShowing) top.show(top.showCallback, comesBack ? top.showTurn : undefined)
  }

  /** It was covered a moment ago and is still flying away. Arriving as the top would close it. */
  private landInStack(win: BaseWindow) {
    const stack = this.stackOf(win.winStack)
    const place = stack.length - 1
    stack.pop()
    win.endFlyOut()
    if (!win.destroyed) stack.splice(place, 0, win)
  }

  private stackOf(layer: WinStack) {
    if (!this.stacks.has(layer)) this.stacks.set(layer, [])
    return this.stacks.get(layer)!
  }
}
