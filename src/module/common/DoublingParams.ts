/** What the doubling window is opened with. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.ADDoubleWin]: DoublingParams
  }
}

export enum AdDounbleType {
  Ad = 0,
  diamond = 1,
}

/** The rows of the table of that name. */
export enum DoubleCost {
  Pedlar = 1,
  Truck = 2,
  Train = 3,
}

export interface DoublingParams {
  items?: readonly { itemNo: number; itemNum: number }[]
  type?: AdDounbleType
  /** Takes the reward as it is. */
  callback1?: () => void
  /** Takes it doubled. */
  callback2?: () => void
  /** The buttons leave the window open. */
  notHide?: boolean
}
