/** Couples. So far everybody is single. */
import type { Feature } from '../game/Feature.ts'

export const love: Feature = {
  handlers: {
    LoveData: () => ({}),
  },
}
