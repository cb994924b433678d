/** Thrown to turn a request down: nothing is changed, nothing is pushed, and the reply says why. */
import type { RequestOf } from '../proto/generated/ProtoDefine.ts'
import type { RefusalName } from '../tables/generated/Refusals.ts'

export class Refusal extends Error {
  constructor(
    /** One of those that `tables/data/messages.ts` lists for the reply; without it the player reads the general text. */
    readonly reason?: RefusalName,
    /** The request that this one carried, and what it threw: that one is answered first. */
    readonly inner?: { id: keyof RequestOf; error: unknown },
  ) {
    super(`Refused: ${reason}`)
  }
}

/** The server has no rules for the request. */
export class NotOffered extends Refusal {}
