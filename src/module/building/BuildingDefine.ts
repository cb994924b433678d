/** The pages of a building's window, the sounds of production, and what the next level of a building asks for. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `itemNo` is the good that is chosen on the production page. */
    [WinType.BuildingWin]: { buildId: number; type: BuildingType; itemNo?: number }
  }
}

export const PRODUCE_GRAG = 'Produce>drag'
export const TIPS_HARVEST = 'Tips>harvest'

export enum BuildingType {
  Produce = 0,
  Info = 1,
  Upgrade = 2,
  Dress = 3,
  none = 4,
}

/** One of: a kind at a level, a number of a kind, free workers, an amount of an item. */
export interface UpCondition {
  building?: number
  level?: number
  count?: number
  human?: number
  itemNo?: number
  itemCount?: number
}

export enum Level_Up_Error {
  Success = 1,
  Gold = 2,
  Diamond = 3,
  Material = 4,
  Human = 5,
  Level = 6,
  Producing = 7,
  BuildingCount = 8,
  BuildingLv = 9,
  BuildingMake = 10,
}

type Kind = { name: string; building: number }

export type LevelUpResult =
  | { code: Level_Up_Error.Success | Level_Up_Error.Producing; data?: undefined }
  /** The item, the workers that are missing, or the level that is needed. */
  | { code: Level_Up_Error.Gold | Level_Up_Error.Diamond | Level_Up_Error.Human | Level_Up_Error.Level; data: number }
  | { code: Level_Up_Error.Material; data: UpCondition[] }
  | { code: Level_Up_Error.BuildingCount; data: Kind & { curCount: number; needCount: number } }
  | { code: Level_Up_Error.BuildingLv; data: Kind & { curLv: number; needLv: number } }
  | { code: Level_Up_Error.BuildingMake; data: Kind }
