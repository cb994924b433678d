/** The ranking. So far no season runs. */
import type { Feature } from '../game/Feature.ts'

export const rank: Feature = {
  handlers: {
    RankData: () => ({}),
  },
}
