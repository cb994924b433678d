/** How a jump opens its window, and whether that counts as having arrived. */
import type { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { jumptoCtrl } from '../jumptoCtrl.ts'

/** False if the game has no such window. */
export function open(type: WinType, params?: unknown) {
  jumptoCtrl.openWin(type, params)
  return UIManager.isWinRegistered(type)
}

/** In place of the dialogues. They stay if there is nothing to go to. */
export function switchTo(type: WinType, params?: unknown) {
  if (UIManager.isWinRegistered(type)) UIManager.closeAllDialogBut()
  return open(type, params)
}
