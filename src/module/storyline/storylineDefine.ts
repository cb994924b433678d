/** Who turns up in the village for a talk, and what the windows of a talk are opened with. */
import type { WinType } from '../../core/Define.ts'
import type { Point } from '../../engine/index.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.StorylineSingleWin]: { people?: number; card: number; uid: number }
    /** `pos` tells, by card, where its person stands on the screen. */
    [WinType.StorylineMultiWin]: { uid: number; pos: Map<number, Point>; peopleIDs: number[] }
    /** With `ignoreServer` the story is not noted as read. */
    [WinType.StorylineStoryDisplayWin]: { id: number; ignoreServer?: boolean; force?: boolean; callback?: () => void }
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
