/** Whether a card is a friend's, and only held for a time. */
import type { Proto } from '../../../proto/generated/Proto.ts'

export const isBorrowed = (card: Pick<Proto.Card.Card, 'borrowId' | 'time'>) => Boolean(card.borrowId || card.time)
