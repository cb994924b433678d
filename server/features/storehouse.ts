/** The storehouse's two extensions, both for an advertisement. */
import { setting } from '../../tables/setting.ts'
import type { Feature } from '../game/Feature.ts'
import { Refusal } from '../Refusal.ts'

const CODE = { noAd: 1, extendedAlready: 2 }
const [SECONDS, SLOTS] = setting('storehouseAdExtension')

export const storehouse: Feature = {
  handlers: {
    GameStoreEverCap({ role: { record }, ad }) {
      if (!ad) throw new Refusal(CODE.noAd)
      if (record.tmpBank > 0) throw new Refusal(CODE.extendedAlready)
      record.tmpBank = 1
      return {}
    },

    /** It needs no limit: a second one only starts the time anew. */
    GameStroeTmpCap({ role: { record }, ad, now }) {
      if (!ad) throw new Refusal(CODE.noAd)
      record.tmpBankNum = record.bank + SLOTS
      record.tmpBankTime = now + SECONDS
      return {}
    },
  },
}
