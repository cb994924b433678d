/** What the dialogue about something that the player lacks is opened with. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.LackTipsWin]: LackTipsParams
  }
}

export interface LackTipsParams {
  /** It is room in the storehouse that is lacking. */
  isStoreHouse?: boolean
  /** Runs when the player takes one of the ways that it offers. */
  jumpcallback?: () => void
}
