/** Runs a sale: at once, or for a treasure when the player has said yes. */
import type { ItemRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'

export function confirmSale(item: ItemRow, sell: () => void) {
  const { title, isTreasure } = CommonText.Item
  if (item.is_treasure) UIManager.openWin(WinType.NotifyWin, { title, content: isTreasure, sure: sell, cancle() {} })
  else sell()
}
