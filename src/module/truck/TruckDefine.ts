/** The enumerations, events and constants of the trucks. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { RandomEventRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { EventType, WinType } from '../../core/Define.ts'

export { OrderState, TruckOrderState, TruckState } from '../../../rules/truck.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The truck's id. */
    [EventType.UpdateTruckUnlock]: number
    /** The new level. */
    [EventType.ShowTruckLevelTipsWin]: number
    [EventType.UpdateAppoint]: { mapId: number; orderId: number; truckId?: number; isCancel: boolean }
    [EventType.UpdateAppointCard]: { mapId: number; orderId: number; cardId?: number; isCancel: boolean }
    [EventType.TruckPutIn]: Proto.Truck.G2C_TruckPutIn
    [EventType.TruckSendGood]: { truckID: number }
    [EventType.TruckFinishSend]: { truckID: number }
    /** The destination whose orders are asked for. */
    [EventType.ShowTruckLogisticsInfo]: number
    /** The `onlyId` of the card that is to help on the road. */
    [EventType.TruckSelectCard]: number
  }
}

/** Reconnections and level-ups replace all records, so windows are told ids. */
interface OrderAddress {
  mapId: number
  orderId: number
}

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** The destination that the map points at. */
    [WinType.TruckWin]: { mapID?: number } | undefined
    [WinType.TruckLogisticsInfoWin]: OrderAddress
    /** `index` is the slot, from 0. */
    [WinType.TruckOrderInfoWin]: OrderAddress & { index: number }
    [WinType.TruckListWin]: OrderAddress
    [WinType.TalentListWin]: OrderAddress
    [WinType.TruckEventWin]: OrderAddress
    /** `condition` is the row of the event. */
    [WinType.TruckSelectCardWin]: OrderAddress & { listType: number; condition: RandomEventRow }
    /** The truck that is to be bought. */
    [WinType.TruckUnlockWin]: number
    /** The new level. */
    [WinType.TruckLevelTipsWin]: { lv: number }
  }
}

/** Pages of a destination's lock. */
export enum TruckMapState {
  Lock = 0,
  Unlock = 1,
}

/** Pages of a destination's look on the map. */
export enum TruckMapItemState {
  Free = 0,
  Transporting = 1,
  Reward = 2,
  Loader = 3,
}

/** Pages of the truck button on the main screen. */
export enum MainTruckIcon {
  None = 0,
  Reward = 1,
  Loader = 2,
  Free = 3,
}

export enum TruckUILocation {
  Map = 0,
  Order = 1,
  None = 2,
}

/** Stand among the item numbers of a prize preview. */
export enum TruckOrderRewardShow {
  RandEvent = -1,
  RandReward = -2,
}

/** Destinations on one page of the delivery map. */
export const MAX_MAP_ITEM = 5
export const SMALL_TRUCK_MAP_ITEM = 'texture/truck/'
/** Before the names of the land's pieces. */
export const TRUCK_LAND = 'texture/truck/'
export const SMALL_TRUCK_ICON = 'texture/truck/truckIcon/'
export const Num2Chinese = CommonText.ChineseNumeral
