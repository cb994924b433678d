/** Every table of the game: those that people write, and the areas, which follow from the map's plan. */
import { INIT_AREA } from '../map/areas/table.ts'
import type { Tables } from './generated/Tables.ts'
import { tables } from './tables.ts'

export const allTables: Tables = { ...tables, InitArea: INIT_AREA }
