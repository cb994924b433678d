/** What the rules of cards are handed. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { Tables } from '../../../tables/generated/Tables.ts'

export type CardTables = Pick<
  Tables,
  'Card' | 'CardUpgrade' | 'CardUpstar' | 'CardSkill' | 'CardPartner' | 'CardPartnerUpgrade' | 'BuildingDesc'
>

/** Enough of a card to know what it can do; previews and friends' offers have no more. */
export type CardRank = Pick<Proto.Card.Card, 'cardId' | 'cardLv' | 'cardStar'>
