/** One gain in the reward window, as an item change or a table gives it. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `answer` is false after a question that was answered wrongly. */
    [WinType.RewardTips]: readonly RewardEntry[] | { itemDatas: readonly RewardEntry[]; answer?: boolean }
  }
}

/** Of the three names for the item, and of the three for the count, the first that is there counts. */
export type RewardEntry = Partial<Record<'itemNo' | 'id' | 'item' | 'changeNum' | 'itemNum' | 'num', number>>
