/** The effects of a new couple, and what the love windows are opened with. */
import type { LoveDivorceType } from '../../../rules/love.ts'
import type { EventType, WinType } from '../../core/Define.ts'

export { LoveDivorceType, LoveInviteType, SexType } from '../../../rules/love.ts'

/** Plays once, and ends in the heart that the two stand in. */
export const LOVE_SPINE_BG = 'spine/love/bg/spine'
export const LOVE_SPINE_RIBBON = 'spine/love/ribbon/spine'

/** Called once at most: with false if the window closes otherwise. */
type Done = (ok: boolean) => void

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.LoveInviteWin]: { id: number; callback?: Done }
    [WinType.LoveInviteReceiveWin]: { id: number | string }
    [WinType.LoveInviteResultWin]: { id: number; success: boolean }
    [WinType.LoveDivorceWin]: { callback?: Done }
    [WinType.LoveDivorceTipsWin]: { type: LoveDivorceType; callback?: Done }
    [WinType.LoveSettingWin]: { callback?: Done }
    /** With the chosen friend, or with 0. */
    [WinType.FriendChooseWin]: { callback?: (roleId: number) => void }
  }
}

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** Who has proposed to the player. */
    [EventType.LoveInvite]: number
  }
}
