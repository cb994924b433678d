/** How the tables of cards are keyed. */
import type { CardTables } from './CardTables.ts'

/**
 * Card 12 at level 30 is row 12030.
 */
export const levelRow = (tables: Pick<CardTables, 'CardUpgrade'>, cardId: number, level: number) =>
  tables.CardUpgrade[1000 * cardId + level]

/**
 * Stars must stay below 10: card 12 at star 10 would read row 130, which is card 13's.
 */
export const starRow = (tables: Pick<CardTables, 'CardUpstar'>, cardId: number, star: number) =>
  tables.CardUpstar[10 * cardId + star]

export const setLevelId = (setId: number, level: number) => 100 * setId + level
