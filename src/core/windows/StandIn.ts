/** Holds the place of a window whose code is on its way: a window like any other, which never finishes loading. */
import { BaseWindow } from '../BaseWindow.ts'

const made = new WeakSet<BaseWindow>()

/** No subclass: `BaseWindow` and the manager import each other, so the class may not exist yet when this loads. */
export const StandIn = {
  create() {
    const win = new BaseWindow()
    win.addSource({ loaded: false, load() {} })
    made.add(win)
    return win
  },

  is: (win: BaseWindow) => made.has(win),
}
