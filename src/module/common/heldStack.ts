/** Finds a stack of the bag or the storehouse as it is now, with its item's row. */
import type { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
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

/** Logs one that is gone. */
export function heldStack({ itemId, type }: StackPlace) {
  const stack = stackAt({ itemId, type })
  const item = stack && mainData.getItemConf(stack.itemNo)
  if (stack && item) return { item, count: stack.itemNum }
  Log.w(`There is no stack ${itemId} in pack ${type}`)
  return undefined
}
