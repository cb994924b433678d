/** The small picture of an item, as it stands beside a price or flies to its counter. Empty for an unknown item. */
import { mainData } from '../main/mainData.ts'
import { SMALL_ITEM_ICON_PATH } from '../main/mainDefine.ts'

export function smallIconOf(itemNo: number) {
  const item = mainData.getItemConf(itemNo)
  return item ? SMALL_ITEM_ICON_PATH + item.small_icon : ''
}
