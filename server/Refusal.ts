/** Thrown to turn a request down: nothing is changed, nothing is pushed, and the reply carries the code. */
export class Refusal extends Error {
  /** `code` has a text in the `ErrorCode` table under the reply's id; without one the player reads the general text. */
  constructor(readonly code?: number) {
    super(`Refused with code ${code}`)
  }
}
