/** What the dialogue about something that the player lacks is opened with. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.LackTipsWin]: LackTipsParams
  }
}

export interface LackTipsParams {
  /** The item that is lacking, and how many of it. */
  type?: number
  count?: number
  /** It is room in the storehouse that is lacking. */
  isStoreHouse?: boolean
  /** Runs when the player takes one of the ways that it offers. */
  jumpcallback?: () => void
}
