/** The row of a truck's level. Levels begin at 0, ids at 1. */
import type { Tables } from '../../../tables/generated/Tables.ts'

export const truckRow = (trucks: Tables['Truck'], level: number) => trucks[level + 1]
