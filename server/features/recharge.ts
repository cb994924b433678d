/** Purchases and monthly cards. So far a role has none. */
import type { Feature } from '../game/Feature.ts'

/** Rows of `Recharge`. The client must hear of both, owned or not. */
const MONTHLY_CARDS = [10, 12]

export const recharge: Feature = {
  handlers: {
    RechargeData: () => ({ mcardInfo: MONTHLY_CARDS.map(mcardType => ({ mcardType })) }),
  },
}
