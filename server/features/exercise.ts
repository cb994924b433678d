/** Activities. So far none is open. */
import type { Feature } from '../game/Feature.ts'

export const exercise: Feature = {
  handlers: {
    ActivityData: () => ({}),
  },
}
