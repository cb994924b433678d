/** The tabs of the shop, and what it is opened with. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.MallWin]: { selTabIndex: MallType } | undefined
    [WinType.FirstChargeWin]: AutoOpen | undefined
    [WinType.CardGiftWin]: ({ ty?: CardGiftType } & AutoOpen) | undefined
    [WinType.CardGiftWin2]: AutoOpen | undefined
    [WinType.CardGiftWin3]: AutoOpen | undefined
  }
}

/** The three series of gifts that come with a talent. */
export enum CardGiftType {
  sorrelby = 1,
  bramwick = 2,
  hollinor = 3,
}

/** The shelves of the shop. */
export enum Layer {
  First = 1,
  Second = 2,
  Third = 3,
}

export enum MallType {
  Diamond = 1,
  Money = 2,
  Recharge = 3,
}

/** Rows of `Recharge`. */
export enum RechargeId {
  LittleMonth = 10,
  FirstGift = 11,
  LargeMonth = 12,
  Pass = 200001,
}

export const MONTHLY_CARDS = [RechargeId.LittleMonth, RechargeId.LargeMonth]
