/** Visits to other villages. So far none is made. */
import type { Feature } from '../game/Feature.ts'

export const visit: Feature = {
  handlers: {
    GameVisitCount: () => ({}),
  },
}
