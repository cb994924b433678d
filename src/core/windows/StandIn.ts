/** Holds the place of a window whose code is on its way: a window like any other, which never finishes loading. */
import { BaseWindow } from '../BaseWindow.ts'
import { ShowOrder } from './ShowOrder.ts'

const made = new WeakSet<BaseWindow>()

/** No subclass: `BaseWindow` and the manager import each other, so the class may not exist yet when this loads. */
export const StandIn = {
  create() {
    const win = new BaseWindow()
    win.addSource({ loaded: false, load() {} })
    ShowOrder.nextTurn()
    win.on('shown', ShowOrder.nextTurn)
    made.add(win)
    return win
  },

  is: (win: BaseWindow) => made.has(win),
}
