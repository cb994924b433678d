/** What the windows of an item ask: its stack as it is now, who makes it, and whether it may really be sold. */
import type { ItemRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BagData } from '../bag/BagData.ts'
import { mainData } from '../main/mainData.ts'
import { ItemPackType } from '../main/mainDefine.ts'
import { StorehouseData } from '../storehouse/StorehouseData.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.ItemSell]: StackPlace
  }
}

export interface StackPlace {
  /** The stack's id, not the item's number. */
  itemId: number
  type: ItemPackType
}

export function stackAt({ itemId, type }: StackPlace) {
  return (type === ItemPackType.Bag ? BagData : StorehouseData).getItemDataByItemId(itemId)
}

/** The stack with its item's row. Logs one that is gone. */
export function heldStack({ itemId, type }: StackPlace) {
  const stack = stackAt({ itemId, type })
  const item = stack && mainData.getItemConf(stack.itemNo)
  if (stack && item) return { item, count: stack.itemNum }
  Log.w(`There is no stack ${itemId} in pack ${type}`)
  return undefined
}

/** Runs a sale: at once, or for a treasure when the player has said yes. */
export function confirmSale(item: ItemRow, sell: () => void) {
  const { title, isTreasure } = CommonText.Item
  if (item.is_treasure) UIManager.openWin(WinType.NotifyWin, { title, content: isTreasure, sure: sell, cancle() {} })
  else sell()
}

/** The name of the building that makes an item; empty if none does. */
export function producerName({ get_jump: [, kind] }: ItemRow) {
  return (kind ? buildData.getBuildingDescConf(kind)?.name : undefined) ?? ''
}
