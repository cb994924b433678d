/** Talent cards. So far a role has none, and no pool is featured. */
import type { Feature } from '../game/Feature.ts'

export const card: Feature = {
  handlers: {
    CardData: () => ({}),
    CardUp: () => ({}),
  },
}
