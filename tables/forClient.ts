/** The tables as everyone can download them. */
import type { Tables } from './generated/Tables.ts'
import { settingOf } from './settingOf.ts'

/** Players must not find gift codes in the client: it gets the community gift only. */
export function forClient(tables: Tables): Tables {
  const id = settingOf(tables.Global, 'communityGift')
  return { ...tables, RedeemCode: { [id]: tables.RedeemCode[id] } }
}
