/** Gifts that come with a talent. Those of a series are sold one after the other. */
import type { CardGiftRow } from '../tables/generated/Tables.ts'

/** Whether a gift of a series is on sale. */
export enum CardGiftOpen {
  close = 0,
  open = 1,
}

/** Nothing once all are sold, and for a series that is withdrawn. */
export const nextCardGift = (gifts: readonly CardGiftRow[], series: number, timesBought: (id: number) => number) =>
  gifts
    .filter(gift => gift.type === series && gift.open === CardGiftOpen.open)
    .sort((a, b) => a.sort - b.sort)
    .find(gift => timesBought(gift.id) === 0)
