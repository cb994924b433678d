/** One gain in the reward window, as an item change or a table gives it. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.RewardTips]: readonly RewardEntry[] | { itemDatas: readonly RewardEntry[]; answer?: boolean }
  }
}

export type RewardEntry =
  { itemNo: number; changeNum: number } | { id: number; num: number } | { itemNo: number; itemNum: number }
