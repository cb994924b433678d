/** Opens a window that the player has asked for; where the game has none of that type, a toast says so. */
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { type Opening, UIManager } from '../../core/UIManager.ts'
import { DIAMOND_ITEM_ID } from '../main/mainDefine.ts'
import { MallType } from '../mall/mallDefine.ts'
import { toast } from './toast.ts'

export function openOrExcuse<Type extends WinType>(type: Type, ...opening: Opening<Type>) {
  if (UIManager.isWinRegistered(type)) UIManager.openWin(type, ...opening)
  else toast(CommonText.Tips.notOpenYet)
}

/** Opens the shop on the tab that sells an item. */
export function openShopFor(itemNo?: number) {
  UIManager.openWin(WinType.MallWin, { selTabIndex: itemNo === DIAMOND_ITEM_ID ? MallType.Recharge : MallType.Money })
}
