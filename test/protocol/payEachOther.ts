/** Turns the heartbeat into a change of two roles, to try the frame with: `clientTime` names the other one. */

import { COINS } from '../../rules/ids.ts'
import type { Handlers } from '../../server/game/Handlers.ts'

/** A coin changes hands; the payer counts it in `truck`, the payee in `train`. The reply holds the payer's count. */
export const handlers: Handlers = {
  SystemTime({ role, take, player }, { clientTime }) {
    const payee = player(clientTime)!
    const coin = [{ itemNo: COINS, itemNum: 1 }]
    payee.give(coin)
    payee.role.record.train++
    take(coin)
    return { systemTime: ++role.record.truck }
  },
}

export const options = { handlers }
