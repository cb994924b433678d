/** What can be sped up, how it is paid, and a row of the speed-up window. */

import type { AccelerateType } from '../../../rules/speedUp.ts'
import type { WinType } from '../../core/Define.ts'
import type { Stack } from '../bag/ItemContainer.ts'

export { AccelerateType, UseType } from '../../../rules/speedUp.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.AccelerateNWin]: TargetIds & { type: AccelerateType }
    [WinType.AccelerateQuicklyNWin]: AccelerateChoice
  }
}

/** `Building` without a `buildID` means an area. */
export interface TargetIds {
  buildID?: number
  areaID?: number
  trainId?: number
  mapId?: number
  orderId?: number
}

export interface AccelerateChoice {
  itemData: AccelerateOption
  ids: TargetIds
}

export interface AccelerateOption {
  type: AccelerateType
  endTime: number
  /** Diamonds by their number alone, or a stack of the bag; null for the quick use. */
  item: (Pick<Stack, 'itemNo'> & Partial<Stack>) | null
}
