/** Whether the player has so many diamonds. If not, the dialogue about the lack opens. */
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID } from '../main/mainDefine.ts'

export function affordsDiamonds(price: number) {
  const count = price - mainData.getCurDiamond()
  if (count > 0) UIManager.openWin(WinType.LackTipsWin, { type: DIAMOND_ITEM_ID, count })
  return count <= 0
}
