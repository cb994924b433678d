/** The main-house level from which on the catalogue offers a kind. */
import type { BuildingRow } from '../../../tables/generated/Tables.ts'

export const openingLevel = (firstRow: Pick<BuildingRow, 'build_limit'>): number =>
  firstRow.build_limit?.[0]?.param2 ?? 0
