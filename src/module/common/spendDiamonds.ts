/** What comes before diamonds are spent: the player has them, and agrees. */
import { WinType } from '../../core/Define.ts'
import { LocalData } from '../../core/LocalData.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID } from '../main/mainDefine.ts'

/** If they do not suffice, the dialogue about the lack opens. */
export function affordsDiamonds(price: number) {
  const count = price - mainData.getCurDiamond()
  if (count > 0) UIManager.openWin(WinType.LackTipsWin, { type: DIAMOND_ITEM_ID, count })
  return count <= 0
}

/** Runs a purchase with diamonds: when the player has said yes, or at once if the question is switched off. */
export function confirmSpending(callback: () => void) {
  if (LocalData.user.payTip) UIManager.openWin(WinType.CommonUseTipsWin, { callback })
  else callback()
}
