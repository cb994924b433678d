/** The paths of the room's pictures, and what its events and windows are told. */
import type { EventType, WinType } from '../../core/Define.ts'

export { HouseDressMoneyType, HouseDressType } from '../../../rules/houseDress.ts'

export const HOUSE_DRESS_PREFAB = 'prefab/houseDress/houseDressUI'
export const HOUSE_DRESS_UNLOCK_PREFAB = 'prefab/housedressUnlockBtn/housedressUnlockBtn'
export const HOUSE_DRESS_UNLOCK_VIEW_PREFAB = 'prefab/houseDressUnlock/houseDressUnlock'
export const HOUSE_DRESS_FURNITURE_PATH = 'texture/housedress/'
export const HOUSE_DRESS_FURNITURE_ICON_PATH = 'texture/housedress/icon/'
export const HOUSE_DRESS_BTN_PATH = 'texture/housedress/btns/'
export const HOUSE_DRESS_SELECT_EFFECT = 'spine/housedress/select/spine'
export const HOUSE_DRESS_CHANGE_EFFECT = 'spine/housedress/change/spine'
export const HOUSE_DRESS_BTN_EFFECT1 = 'spine/housedress/btnEffect1/spine'
export const HOUSE_DRESS_BTN_EFFECT2 = 'spine/housedress/btnEffect2/spine'

/** Drawing order in the room. */
export enum HouseDressZIndex {
  Floor = 1,
  Wall,
  Bed,
  Desk,
  /** The lowest of the sorted pieces. */
  Limit,
  UnlockBtn = 15,
  UnlockView,
}

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The pieces to draw; without them those in use. */
    [EventType.HouseDressChangeFurniture]: readonly number[] | undefined
    [EventType.HouseDressChangeOneFurniture]: number
    [EventType.HouseDressUpdateArrow]: { left: boolean; right: boolean }
    /** `buy` is the piece that was just bought. */
    [EventType.HouseDressUpdataData]: { buy: number } | undefined
    [EventType.HouseDressShowUnlockView]: number
    [EventType.HouseDressLayoutClose]: { type: number }
    [EventType.HouseDressShowLayoutEffect]: { id: number }
  }
}

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** A `HouseDressType`. */
    [WinType.HouseDressLayoutWin]: { type: number }
  }
}
