/** The order in which windows are drawn: by layer, but dialogues by when they were last opened. */
import type { BaseWindow } from '../BaseWindow.ts'
import { WinStack } from '../Define.ts'

let turn = 0

export const ShowOrder = {
  /** Counted: several windows may open in the same millisecond, and a device's clock may be set back. */
  next: () => ++turn,

  compare(one: BaseWindow, other: BaseWindow) {
    if (!isDialogLayer(one.winStack) || !isDialogLayer(other.winStack)) return one.winStack - other.winStack
    return one.showTurn - other.showTurn
  },
}

/** Whether a layer is one of the middle ones, which hold the dialogues. */
export const isDialogLayer = (layer: WinStack) => layer > WinStack.BottomMax && layer < WinStack.MiddleMax
