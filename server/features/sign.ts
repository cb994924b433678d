/** The seven days of signing in: a gift for each day on which the player comes, and an extra for an advertisement. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { MAX_SIGNIN_DAY, SignInStatus } from '../../rules/signIn.ts'
import { FuncEnum, unmetLimit } from '../../rules/unlocking.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import { itemsOf } from '../game/items.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { mainHouseLevel } from './building/village.ts'

/**
 * Keeps in one record per role how many gifts have been signed for, whether the current one is
 * taken and which extras are drawn. A new day only reopens signing; the count moves on in the
 * sign-in handler, so after missed days the row of gifts resumes where it stopped. The
 * advertisement handler reads the same count to decide which extras are within reach. Refusals
 * here carry numeric codes.
 */
const SIGN = { already: 1, allSigned: 2, locked: 3 }
const EXTRA = { notSigned: 1, drawn: 2, needsAd: 3 }

export const signOf = rolePart<Proto.Sign.SignData>('sign', () => ({
  sign: 0,
  signState: SignInStatus.NotSign,
  adsId: [],
}))

export const sign: Feature = {
  newDay(player) {
    const state = signOf(player)
    // After the last gift the state stays as it is, and no reset is pushed.
    if (state.sign === MAX_SIGNIN_DAY) return
    state.signState = SignInStatus.NotSign
    player.push(SCProtos.SignResetNotify, { sign: state.sign })
  },

  playerInfo: player => ({ signData: signOf(player) }),

  handlers: {
    SignDay(player) {
      const state = signOf(player)
      if (isLocked(player)) throw new Refusal(SIGN.locked)
      // Tested before today's state, so a second try on the day of the last gift is answered with
      // allSigned rather than already.
      if (state.sign === MAX_SIGNIN_DAY) throw new Refusal(SIGN.allSigned)
      if (state.signState === SignInStatus.SignIn) throw new Refusal(SIGN.already)
      state.sign++
      state.signState = SignInStatus.SignIn
      player.give(itemsOf(tables.SevenGift[state.sign].gift))
      return { sign: state.sign }
    },

    SignDrawAd(turn, { id }) {
      const { sign, adsId } = signOf(turn)
      if (!turn.ad) throw new Refusal(EXTRA.needsAd)
      // Earlier days count too: with sign at 3, ids 1 to 3 pass and 4 is refused.
      if (id < 1 || id > sign) throw new Refusal(EXTRA.notSigned)
      if (adsId.includes(id)) throw new Refusal(EXTRA.drawn)
      adsId.push(id)
      turn.give(itemsOf(tables.SevenGift[id].added))
      return { id }
    },
  },
}

function isLocked(player: Player) {
  return !!unmetLimit(tables.FuncUnlock[FuncEnum.SignIn], player.role.record.level, mainHouseLevel(player))
}
