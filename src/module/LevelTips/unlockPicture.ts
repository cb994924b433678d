/** The path of an unlock entry's picture. */
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { FUNCTION_ICON_PATH, ITEM_ICON_PATH } from '../main/mainDefine.ts'
import { LevelTipsItemType, type UnlockEntry } from './LevelTipsDefine.ts'

export function unlockPicture({ type, icon }: UnlockEntry) {
  if (type === LevelTipsItemType.Function) return FUNCTION_ICON_PATH + icon
  return (type === LevelTipsItemType.Building ? BUILD_ICON_PATH : ITEM_ICON_PATH) + icon
}
