/** Thrown to turn a request down: nothing is changed, nothing is pushed, and the reply carries the code. */
import type { RequestOf } from '../proto/generated/ProtoDefine.ts'

export class Refusal extends Error {
  constructor(
    /** Has a text in the `ErrorCode` table under the reply's id; without one the player reads the general text. */
    readonly code?: number,
    /** The request that this one carried, and what it threw: that one is answered first. */
    readonly inner?: { id: keyof RequestOf; error: unknown },
  ) {
    super(`Refused with code ${code}`)
  }
}

/** The server has no rules for the request. */
export class NotOffered extends Refusal {}
