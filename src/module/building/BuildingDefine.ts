/** The pages of a building's window, and the sounds of production. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.BuildingWin]: { buildId: number; type: BuildingType }
  }
}

export { MainUnlockType } from '../mainBuilding/MainBuildingDefine.ts'
export { Level_Up_Error } from './upgrade/UpCondition.ts'

export const PRODUCE_GRAG = 'Produce>drag'
export const TIPS_HARVEST = 'Tips>harvest'

export enum BuildingType {
  Produce = 0,
  Info = 1,
  Upgrade = 2,
  Dress = 3,
  none = 4,
}
