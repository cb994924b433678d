/** The shop. So far nothing is bought. */
import type { Feature } from '../game/Feature.ts'

export const mall: Feature = {
  handlers: {
    MallData: () => ({}),
  },
}
