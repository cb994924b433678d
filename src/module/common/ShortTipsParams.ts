/** What the list of missing materials is opened with. */
import type { WinType } from '../../core/Define.ts'
import type { Need } from '../../rules/missingGoodsPrice.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.ShortTipsWin]: ShortTipsParams
  }
}

export interface ShortTipsParams {
  /** With the full amounts, not what is missing of them. */
  materials: Need[]
}
