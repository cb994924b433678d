/** What a level opens, as the level's windows list it. */
import type { EventType, WinType } from '../../core/Define.ts'
import type { View } from '../../gui/index.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { FUNCTION_ICON_PATH, ITEM_ICON_PATH } from '../main/mainDefine.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The listener takes over the cells. */
    [EventType.CloseLevelTips]: { itemObj: View; unlockData: UnlockEntry }[]
  }
}

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** The level before. */
    [WinType.LevelTipsWin]: number | undefined
  }
}

export enum LevelTipsItemType {
  Function = 0,
  Building = 1,
  Matirial = 2,
}

export interface UnlockEntry {
  type: LevelTipsItemType
  name: string
  /** Without its folder: see `unlockPicture`. */
  icon: string
  desc: string
  /** Of the row in `FuncUnlock`, `Building` or `Product`. */
  id: number
  /** A building's kind. */
  building?: number
}

/** The path of an unlock entry's picture. */
export function unlockPicture({ type, icon }: UnlockEntry) {
  if (type === LevelTipsItemType.Function) return FUNCTION_ICON_PATH + icon
  return (type === LevelTipsItemType.Building ? BUILD_ICON_PATH : ITEM_ICON_PATH) + icon
}
