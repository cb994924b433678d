/** Achievements. So far none is counted. */
import type { Feature } from '../game/Feature.ts'

export const record: Feature = {
  handlers: {
    AchievementList: () => ({}),
  },
}
