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
 * Runs the sign-in gifts from a single stored record that the day change, the login data and both
 * handlers share. Signing raises the count and closes the day; the day change opens it again
 * without touching the count. Extras for an advertisement depend on that count and on a list of
 * those already drawn, and refusals are named by strings.
 */
export const signOf = rolePart<Proto.Sign.SignData>('sign', () => ({
  sign: 0,
  signState: SignInStatus.NotSign,
  adsId: [],
}))

export const signIn: Feature = {
  newDay(player) {
    const state = signOf(player)
    // Once the count is at its maximum there is nothing left to reopen, so the client isn't told
    // of a reset.
    if (state.sign === MAX_SIGNIN_DAY) return
    state.signState = SignInStatus.NotSign
    player.push(SCProtos.SignResetNotify, { sign: state.sign })
  },

  playerInfo: player => ({ signData: signOf(player) }),

  handlers: {
    SignDay(player) {
      const state = signOf(player)
      if (isLocked(player)) throw new Refusal('locked')
      if (state.sign === MAX_SIGNIN_DAY) throw new Refusal('allSigned')
      if (state.signState === SignInStatus.SignIn) throw new Refusal('already')
      // The count goes up before the table is read: a new role goes from 0 to 1 and is paid row 1.
      state.sign++
      state.signState = SignInStatus.SignIn
      player.give(itemsOf(tables.SevenGift[state.sign].gift))
      return { sign: state.sign }
    },

    SignDrawAd(turn, { id }) {
      const { sign, adsId } = signOf(turn)
      if (!turn.ad) throw new Refusal('needsAd')
      if (id < 1 || id > sign) throw new Refusal('notSigned')
      if (adsId.includes(id)) throw new Refusal('claimed')
      // Noted per day, so an extra can be drawn later than its gift, in any order, but once only.
      adsId.push(id)
      turn.give(itemsOf(tables.SevenGift[id].added))
      return { id }
    },
  },
}

function isLocked(player: Player) {
  return !!unmetLimit(tables.FuncUnlock[FuncEnum.SignIn], player.role.record.level, mainHouseLevel(player))
}
