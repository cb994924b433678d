/** The coins that each truck costs, the first and free one included. */
import type { Tables } from '../../../tables/generated/Tables.ts'

export const truckPrices = (settings: Tables['Global']) => [0, ...settings[39].param2]
