/** The states of an achievement, and what its events and windows carry. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { EventType, WinType } from '../../core/Define.ts'

export { AchievementState } from '../../../rules/achievement.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** Those that have changed. */
    [EventType.AchievementUpdate]: Proto.Record.RecordData[]
  }
}

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.AchievementRewardWin]: { type: string; reward: readonly { id: number; num: number }[] }
  }
}
