/** The storehouse's two extensions, both for an advertisement. */
import { setting } from '../../tables/setting.ts'
import type { Feature } from '../game/Feature.ts'
import { Refusal } from '../Refusal.ts'

const [SECONDS, SLOTS] = setting('storehouseAdExtension')

export const storehouse: Feature = {
  handlers: {
    GameStoreEverCap({ role: { record }, ad }) {
      if (!ad) throw new Refusal('needsAd')
      if (record.tmpBank > 0) throw new Refusal('extended')
      record.tmpBank = 1
      return {}
    },

    /** It needs no limit: a second one only starts the time anew. */
    GameStroeTmpCap({ role: { record }, ad, now }) {
      if (!ad) throw new Refusal('needsAd')
      record.tmpBankNum = record.bank + SLOTS
      record.tmpBankTime = now + SECONDS
      return {}
    },
  },
}
