/** Whether the player has so many coins; if not, the dialogue about the lack opens. */
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'

export function affordsCoins(num: number) {
  const isEnough = mainData.getCurGold() >= num
  if (!isEnough) UIManager.openWin(WinType.ShortTipsWin, { materials: [{ id: GOLD_ITEM_ID, num }] })
  return isEnough
}
