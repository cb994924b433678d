/** The chat's pages, and what others open its window with. */
import { PRIVATE_LINES } from '../../../rules/chat.ts'
import type { WinType } from '../../core/Define.ts'

export enum ChatTab {
  World = 0,
  Friend = 1,
  Forbidden = 2,
}

/** What the friends' page shows. */
export enum ChatFriendType {
  Friend = 0,
  Forbidden = 1,
  PrivateChat = 2,
}

/** Where a line stands. */
export enum ItemType {
  World = 0,
  Private = 1,
}

export const MAX_CACHE_COUNT = PRIVATE_LINES

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `data`: the friend whose conversation opens. */
    [WinType.ChatWin]: { index?: ChatTab; data?: number } | undefined
    /** `pos`: on the screen. */
    [WinType.HeadMenu]: { roleId: number; pos: { x: number; y: number } }
  }
}

/** Where a friend's role id stands for a conversation, this stands for the world channel. */
export const WORLD = 0
