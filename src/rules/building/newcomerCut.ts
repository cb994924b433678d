/** The share of building and production time, in 1/10000, that newcomers save while the main house is low. */
import type { Tables } from '../../../tables/generated/Tables.ts'

export function newcomerCut(tables: Pick<Tables, 'MainHouse' | 'Buff'>, mainHouseNo: number): number {
  return tables.Buff[tables.MainHouse[mainHouseNo]?.buff]?.param[0] ?? 0
}
