/** The states of the daily sign-in, and what its events and windows carry. */
import type { EventType, WinType } from '../../core/Define.ts'

export { MAX_SIGNIN_DAY, SignInStatus } from '../../../rules/signIn.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The day whose extra has been received. */
    [EventType.ShowCommonReward]: number
  }
}

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** The day. */
    [WinType.SignInRewardWin]: number
  }
}
