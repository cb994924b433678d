/** Offers with a time limit. So far none is made. */
import type { Feature } from '../game/Feature.ts'

export const timegift: Feature = {
  handlers: {
    TimegiftList: () => ({}),
    /** Every lack may be told; none leads to an offer yet. */
    TimegiftTrigger: () => ({}),
  },
}
