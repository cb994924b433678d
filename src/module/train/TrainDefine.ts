/** The trains' enumerations, counts and events. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { EventType, WinType } from '../../core/Define.ts'

export { OrderState, TrainState } from '../../../rules/train.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.UpdateTrains]: Proto.Train.G2C_TrainUnlock | undefined
    [EventType.UpdateTrainState]: Proto.Train.G2C_TrainAccelerate
    [EventType.UpdateTrainByID]: { trianID: number }
    [EventType.UpdateTrainStateByID]: { trianID: number }
    [EventType.TrainPutIn]: Proto.Train.G2C_TrainPutIn
    /** The new level. */
    [EventType.ShowTrainLevelTipsWin]: number
  }
}

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `index` is the wagon, from 0. */
    [WinType.TrainOrderInfoWin]: { trainId: number; index: number }
    [WinType.TrainRewardPreview]: { trainId: number }
    [WinType.TrainLvTipsWin]: { lv: number }
  }
}

/** What a train on the map is doing. */
export enum TrainMachineState {
  normal = 0,
  berth = 1,
  departures = 2,
  arrivals = 3,
}

/** What the main screen's train button shows. */
export enum MainTrainIcon {
  None = 0,
  Reward = 1,
  Loader = 2,
  Free = 3,
}

export const TRAIN_COUNT = 4
/** On the route map; station 0 is the village's own. */
export const STATION_COUNT = 13
export const ROUTE_COUNT = 13
