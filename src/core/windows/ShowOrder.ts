/** The order in which windows are drawn: by layer, but dialogues by when they were last shown. */
import type { BaseWindow } from '../BaseWindow.ts'
import { WinStack } from '../Define.ts'

let turn = 0

export const ShowOrder = {
  now: () => ({ showTime: Date.now(), showTurn: turn }),

  /** Showing a stand-in takes no time, so the clock alone cannot tell what came before and after it. */
  nextTurn() {
    turn++
  },

  compare(one: BaseWindow, other: BaseWindow) {
    if (!isDialogLayer(one.winStack) || !isDialogLayer(other.winStack)) return one.winStack - other.winStack
    return one.showTime - other.showTime || one.showTurn - other.showTurn
  },
}

/** Whether a layer is one of the middle ones, which hold the dialogues. */
export const isDialogLayer = (layer: WinStack) => layer > WinStack.BottomMax && layer < WinStack.MiddleMax
