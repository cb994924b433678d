/** Opens the shop on the tab that sells an item. */
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { DIAMOND_ITEM_ID } from '../main/mainDefine.ts'
import { MallType } from '../mall/mallDefine.ts'

export function openShopFor(itemNo?: number) {
  UIManager.openWin(WinType.MallWin, { selTabIndex: itemNo === DIAMOND_ITEM_ID ? MallType.Recharge : MallType.Money })
}
