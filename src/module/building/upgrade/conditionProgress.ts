/** How far the player is with one condition, with its words and its picture. Nothing for an unknown item. */
import { CommonText } from '../../../core/CommonText.ts'
import { Log } from '../../../core/Log.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BUILD_ICON_PATH } from '../../../map/build/buildDefine.ts'
import { mainData } from '../../main/mainData.ts'
import { ITEM_ICON_PATH } from '../../main/mainDefine.ts'
import { ownStanding } from '../ctrl/ownStanding.ts'
import type { UpCondition } from './UpCondition.ts'

export function conditionProgress({ building, level, count = 0, human = 0, itemNo, itemCount = 0 }: UpCondition) {
  const { levelLimit, countLimit, NeedHuman, NeedItem } = CommonText.Building
  if (building !== undefined) {
    const kind = buildData.getBuildingDescConf(building)
    const [name, icon] = [kind?.name ?? '', kind ? BUILD_ICON_PATH + kind.icon : '']
    const levels = ownStanding().rows.flatMap(row => (row.building === building && row.level > 0 ? row.level : []))
    if (level === undefined) return { words: countLimit.format(name), icon, have: levels.length, need: count }
    return { words: levelLimit.format(name), icon, have: Math.max(0, ...levels), need: level }
  }
  if (itemNo === undefined) return { words: NeedHuman, icon: '', have: mainData.getCanUseHuman(), need: human }
  const item = mainData.getItemConf(itemNo)
  if (!item) return void Log.e(`没有该道具配置,道具Id为:${itemNo}`)
  const have = mainData.getMyItemCount(itemNo)
  return { words: NeedItem.format(item.name), icon: ITEM_ICON_PATH + item.icon, have, need: itemCount }
}
