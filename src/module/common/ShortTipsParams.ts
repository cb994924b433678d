/** What the list of missing materials is opened with. */

import type { Need } from '../../../rules/items.ts'
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.ShortTipsWin]: ShortTipsParams
  }
}

export interface ShortTipsParams {
  /** With the full amounts, not what is missing of them. */
  materials: Need[]
}
