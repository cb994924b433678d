/** The trains' rows of the `Global` table. */
export const TRAIN_SETTING = {
  /** Main-house levels that bring trains 2 to 4 for nothing. */
  freeAt: 28,
  /** Diamonds for trains 2 to 4. */
  prices: 29,
  refreshPrice: 30,
  /** The template, then item and count for each of its slots, then for each prize. */
  guidedOrder: 61,
} as const
