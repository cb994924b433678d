/** What a level of the main house can bring, and the figures of the village's profile. */
import type { MainHouseRow } from '../../../tables/generated/Tables.ts'
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** The main house's new row of `Building`. */
    [WinType.MainBuildingLvTipsWin]: number
  }
}

export type MainUnlock = MainHouseRow['unlock'][number]

export enum MainUnlockType {
  New = 1,
  /** A kind may be raised to the level `param`. */
  Level = 2,
  /** `param` more of a kind may be built. */
  Count = 3,
}

/** In the order of the profile's list; `Count` is their number. */
export enum StatisticsType {
  Building = 0,
  Pedlar = 1,
  Truck = 2,
  Train = 3,
  Talent = 4,
  Decorate = 5,
  Count = 6,
}
