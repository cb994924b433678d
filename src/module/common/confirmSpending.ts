/** Runs a purchase with diamonds: when the player has said yes, or at once if the question is switched off. */
import { WinType } from '../../core/Define.ts'
import { LocalData } from '../../core/LocalData.ts'
import { UIManager } from '../../core/UIManager.ts'

export function confirmSpending(callback: () => void) {
  if (LocalData.user.payTip) UIManager.openWin(WinType.CommonUseTipsWin, { callback })
  else callback()
}
