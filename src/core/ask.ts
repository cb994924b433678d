/** How features ask the server: what they do with an answer, with a refusal and with silence has a place each. */
import type { Draft } from '../../proto/Draft.ts'
import type { PushOf, ReplyOf, RequestOf } from '../../proto/generated/ProtoDefine.ts'
import { NetManger, refusalCode } from './NetManger.ts'

/** What is left out does nothing. */
export interface Answers<Reply> {
  accepted?(reply: Reply): void
  /** The player has already read why. */
  refused?(code: number): void
  /** The server may have acted all the same; after it, every feature asks for the truth by its `reload`. */
  lost?(error: Error): void
  /**
   * For claims. They stay open after `lost`: an answer that is late, or that of a second tap, still reaches `accepted`.
   * If none has come by the time all features hold the server's state anew, this looks there whether it was paid.
   */
  renewed?(): void
  /** After `refused` or `lost`, where both lead to the same. */
  failed?(): void
}

export function ask<Id extends keyof ReplyOf>(
  id: Id,
  message: Draft<RequestOf[Id]>,
  answers: Answers<ReplyOf[Id]> = {},
) {
  const { claims } = NetManger.renewal
  const { renewed } = answers
  const claim = renewed && `${id} ${JSON.stringify(message)}`
  const settle = (reply: ReplyOf[Id]) => {
    // A second tap is refused if the first one was paid: of that, the next state tells.
    if (claim && (!refusalCode(reply) || claims.get(claim) === renewed)) claims.delete(claim)
    sort(reply, answers)
  }
  const lose = (error: Error) => {
    answers.lost?.(error)
    answers.failed?.()
    if (claim) claims.set(claim, renewed)
    return claim !== undefined
  }
  NetManger.send(id, message, settle, lose)
}

/** For a reply that also comes unasked, as after an advertisement. Whoever only hears pushes uses `addMsgListener`. */
export function hear<Id extends keyof PushOf>(
  id: Id,
  answers: Pick<Answers<PushOf[Id]>, 'accepted' | 'refused' | 'failed'>,
) {
  NetManger.addMsgListener(id, reply => sort(reply, answers))
}

function sort<Reply>(reply: Reply, { accepted, refused, failed }: Answers<Reply>) {
  const code = refusalCode(reply as object)
  if (!code) return accepted?.(reply)
  refused?.(code)
  failed?.()
}
