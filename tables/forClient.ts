/** The tables as everyone can download them. */

import { COMMUNITY_GIFT } from '../rules/ids.ts'
import type { Tables } from './generated/Tables.ts'

/** Players must not find gift codes in the client: it gets the community gift only. */
export function forClient(tables: Tables): Tables {
  return { ...tables, RedeemCode: { [COMMUNITY_GIFT]: tables.RedeemCode[COMMUNITY_GIFT] } }
}
