/** Whether a window takes all touches before its content is there: all but the screens that one plays through. */
import type { BaseWindow } from '../BaseWindow.ts'
import { WinStack } from '../Define.ts'
import { UIManager } from '../UIManager.ts'

export function blocksWhileLoading({ winType, winStack }: BaseWindow) {
  const isOverlay = winStack < WinStack.BottomMax || winStack === WinStack.MsgTip || winStack === WinStack.MainEffect
  return !(isOverlay && UIManager.isWinFull(winType))
}
