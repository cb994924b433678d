/** The enumerations of the friends, and what their windows are opened with. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { ChatType, SharedCard } from '../../../rules/chat.ts'
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.FriendWin]: { tabIndex?: FriendTabIndex } | undefined
    /** The friend who gets the presents. */
    [WinType.FriendSelectItemWin]: { roleID: number }
    /** The friends' offers of one kind of card. */
    [WinType.BorrowCardListWin]: readonly Proto.Friend.TargetCardData[] | undefined
    [WinType.ShareSelectFriendWin]: { chat: ChatType.ShareCard; card: SharedCard } | { chat: ChatType.ShareHome }
  }
}

export enum IntimacyState {
  /** The friend may still be given coins today. */
  notOperating = 0,
}

/** The pages of the friend window. */
export enum FriendTabIndex {
  friend = 0,
  add = 1,
}

/** The keys of the `Friend` red points that are no role ids. */
export enum FriendMark {
  lend = 2,
  collectAll = 3,
}
