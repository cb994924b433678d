/** The pedlars' rows of the `Global` table. */
export const PEDLAR_SETTING = {
  secondsPerEnergy: 9,
  firstEnergy: 10,
  riseRate: 11,
  riseEnergy: 12,
  pauseAfterDeal: 13,
  pauseAfterRefusal: 14,
  boothKind: 34,
  cardExp: 41,
  /** One for each refill that diamonds can pay in a day. */
  refillPrices: 56,
  walkingTime: 67,
  refillEnergy: 91,
  refillItem: 92,
} as const
