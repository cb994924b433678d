/** What the window of the timed gift packs is opened with. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.GiftBagWin]: { type: 'all' }
  }
}
