/** The pages of a building's window. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.BuildingWin]: { buildId: number; type: BuildingType }
  }
}

export enum BuildingType {
  Produce = 0,
  Info = 1,
  Upgrade = 2,
  Dress = 3,
  none = 4,
}
