/** Gift codes: each player may redeem each of them once, and nobody may guess. */

import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { giftCodesFrom, RedeemCode } from '../../tables/data/start.ts'
import { REFUSALS } from '../../tables/generated/Refusals.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import { itemsOf } from '../game/items.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'

declare module '../store/Stored.ts' {
  interface Stored {
    /** By gift code, once somebody has redeemed it. */
    giftCode: { redeemed: number }
  }
}

export type GiftCodes = readonly { code: string; count: number; reward: { id: number; num: number }[] }[]

const WRONG_TRIES = { most: 5, within: 600 }
/** Every client knows this one, to show its reward. */
const community = tables.RedeemCode[setting('communityGift')]

const codesOf = rolePart<{ used: string[]; wrongAt: number[] }>('giftCodes', () => ({ used: [], wrongAt: [] }))

/** Those of the repository are no secret: `gift-codes.txt` in the data folder takes their place. */
export function readGiftCodes(dataFolder: string): GiftCodes {
  const file = join(dataFolder, 'gift-codes.txt')
  if (!existsSync(file)) return Object.values(RedeemCode)
  try {
    return [community, ...giftCodesFrom(readFileSync(file, 'utf8'))]
  } catch (error) {
    throw new Error(`${file}: ${(error as Error).message}`)
  }
}

export const giftCodes: Feature = {
  handlers: {
    GameUserCode(player, request) {
      const state = codesOf(player)
      state.wrongAt = state.wrongAt.filter(time => time > player.now - WRONG_TRIES.within)
      if (state.wrongAt.length >= WRONG_TRIES.most) throw new Refusal('tooManyTries')
      // Phones like to begin with a capital.
      const code = request.code.toLowerCase()
      const gift = player.giftCodes.find(each => each.code === code)
      if (!gift) {
        state.wrongAt.push(player.now)
        // A refusal would forget the try.
        return { errorCode: REFUSALS[SCProtos.GameUserCode].unknownCode }
      }
      if (state.used.includes(code)) throw new Refusal('used')
      countRedemption(player, gift)
      state.used.push(code)
      const itemData = itemsOf(gift.reward)
      player.give(itemData)
      return { itemData }
    },

    /** 1 while this player can redeem it. Any other code but the community's would only help to guess. */
    GameUserCodeStatus: (player, { code }) => ({
      status: Number(code === community.code && !codesOf(player).used.includes(code)),
    }),
  },
}

function countRedemption({ records }: Player, { code, count }: GiftCodes[number]) {
  const redeemed = (records.get('giftCode', code)?.redeemed ?? 0) + 1
  if (count > 0 && redeemed > count) throw new Refusal('gone')
  records.set('giftCode', code, { redeemed })
}
