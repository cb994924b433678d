/** Opens a window that the player has asked for; where the game has none of that type, a toast says so. */
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { type Opening, UIManager } from '../../core/UIManager.ts'
import { toast } from './toast.ts'

export function openOrExcuse<Type extends WinType>(type: Type, ...opening: Opening<Type>) {
  if (UIManager.isWinRegistered(type)) UIManager.openWin(type, ...opening)
  else toast(CommonText.Tips.notOpenYet)
}
