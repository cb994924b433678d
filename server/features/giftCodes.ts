/** Gift codes. None can be redeemed so far, so every code of the table is unused. */
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'

export const giftCodes: Feature = {
  handlers: {
    GameUserCodeStatus: (_, { code }) => ({
      status: Number(Object.values(tables.RedeemCode).some(row => row.code === code)),
    }),
  },
}
