/** Who turns up in the village for a talk, and what the windows of a talk are opened with. */
import type { WinType } from '../../core/Define.ts'
import type { Point } from '../../engine/index.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.StorylineSingleWin]: { people?: number; card: number; uid: number }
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
      /** The line that was chosen, and the answer's number from 1. */
      callback: (line: number, branch: number) => void
    }
  }
}

export enum EventTriggerType {
  /** Any villager. */
  random = 1,
  /** The person of one card. */
  single = 2,
  /** The people of a card set. */
  multi = 3,
}
