/** What the tutorial's windows are opened with. */
import type { EventType, WinType } from '../../core/Define.ts'
import type { Point } from '../../engine/index.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.GuideTalk]: GuideTarget | undefined
    [WinType.GuideMask]: { canSkip: boolean } | undefined
  }
}

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The step; the present one if none is given. */
    [EventType.ShowGuide]: number | undefined
  }
}

interface GuideTarget {
  /** Up to three points of the screen, with y counted from its top. */
  posList: Point[]
  /** Of the hole in the mask. */
  width?: number
  height?: number
}
