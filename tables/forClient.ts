/** The tables as everyone can download them. */
import type { Tables } from './generated/Tables.ts'

/** The setting that names the gift whose window shows its reward. */
const COMMUNITY_GIFT = 84

/** Players must not find gift codes in the client: it gets the community gift only. */
export function forClient(tables: Tables): Tables {
  const [id] = tables.Global[COMMUNITY_GIFT].param2
  return { ...tables, RedeemCode: { [id]: tables.RedeemCode[id] } }
}
