/** The enumerations of talks, stories and the cabinet, and what their windows are opened with. */
import type { WinType } from '../../core/Define.ts'
import type { Point } from '../../engine/index.ts'

export { CabinetRewardState, EventTriggerType } from '../../../rules/story.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** Without a card, the person of the `People` table speaks. */
    [WinType.StorylineSingleWin]: { people?: number; card?: number; uid: number }
    /** `pos` tells, by card, where its person stands on the screen. */
    [WinType.StorylineMultiWin]: { uid: number; pos: Map<number, Point>; peopleIDs: number[] }
    [WinType.StorylineStoryDisplayWin]: {
      /** The first line. */
      id: number
      /** The story is not noted as read. */
      ignoreServer?: boolean
      /** It can't be skipped. */
      force?: boolean
      /** Called once. Neither played nor skipped: the window was closed from outside, which should advance nothing. */
      callback?: (isPlayed: boolean, isSkipped: boolean) => void
    }
    [WinType.StorylineChooseWin]: {
      next: readonly number[]
      answer: readonly string[]
      /** A villager asks, whose box stands lower than a story's. */
      isVillager?: boolean
      /** The line that was chosen, and the answer's number from 1. */
      callback: (line: number, branch: number) => void
    }
    [WinType.StorylineCabinetItemDescWin]: { id: number }
    [WinType.StorylineCabinetItemRewardWin]: {
      id: number
      /** The story has just been played; otherwise it is offered. */
      noPlay?: boolean
      /** Called once, when the player has seen it all. */
      playback: (isPlayed: boolean) => void
    }
  }
}

/** The `type` of a line of a talk. */
export enum EventTalkType {
  normal = 1,
  choose = 2,
  /** It ends the talk. */
  reward = 3,
}

/** How far the player is from the reward for so many finds. */
export enum CollectRewardedState {
  todo = 0,
  finished = 1,
  rewarded = 2,
}
