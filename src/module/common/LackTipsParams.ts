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
  /** What is lacking if it is no currency: the pedlars' energy, an item for a level, cards, room in the storehouse. */
  isEnergy?: boolean
  isLvUpItem?: boolean
  isCard?: boolean
  isSelectCard?: boolean
  isStoreHouse?: boolean
  /** Runs when the player takes one of the ways that it offers. */
  jumpcallback?: () => void
}
