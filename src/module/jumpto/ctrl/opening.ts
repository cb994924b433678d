/** How a jump opens its window: marked as not opened by the player's own hand. */
import type { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { openOrExcuse } from '../../common/openOrExcuse.ts'

export function marked(params?: unknown) {
  const given = params ?? {}
  return typeof given === 'object' ? Object.assign(given, { autoOpen: true }) : given
}

/** False if the game has no such window. */
export function open(type: WinType, params?: unknown) {
  openOrExcuse(type, marked(params))
  return UIManager.isWinRegistered(type)
}

/** In place of the dialogues. They stay if there is nothing to go to. */
export function switchTo(type: WinType, params?: unknown) {
  if (UIManager.isWinRegistered(type)) UIManager.closeAllDialogBut()
  return open(type, params)
}
