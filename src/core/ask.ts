/** How features ask the server: what they do with an answer, with a refusal and with silence has a place each. */
import type { Draft } from '../../proto/Draft.ts'
import type { PushOf, ReplyOf, RequestOf } from '../../proto/generated/ProtoDefine.ts'
import { NetManger, refusalCode } from './NetManger.ts'
import type { PendingRequest } from './net/Requests.ts'

/** What is left out does nothing. */
export interface Answers<Reply> {
  accepted?(reply: Reply): void
  /** The player has already read why. */
  refused?(code: number): void
  /** The server may have acted all the same: every feature asks for the truth by its `reload`. No late answer comes here. */
  lost?(error: Error): void
  /**
   * For claims. Without an answer they stay open until all features hold the server's state anew: then this looks there
   * whether it was paid. A second tap meanwhile asks for that state, not for a second payment; before that, for nothing.
   */
  renewed?(): void
  /** After `refused` or `lost`, where both lead to the same. */
  failed?(): void
  /** Where the same message also comes unasked: whether this one answers the request. A refusal always does. */
  isAnswer?(reply: Reply): boolean
  /** Asked twice, it is meant twice: a second claim for the same is one of its own. */
  mayRepeat?: boolean
}

/** The last request for each claim. */
const sentFor = new Map<unknown, readonly PendingRequest[]>()

export function ask<Id extends keyof ReplyOf>(
  id: Id,
  message: Draft<RequestOf[Id]>,
  answers: Answers<ReplyOf[Id]> = {},
) {
  const { renewal, requests } = NetManger
  const { renewed, lost, failed, isAnswer, mayRepeat } = answers
  const claim = renewed && (mayRepeat ? answers : `${id} ${JSON.stringify(message)}`)
  if (claim && renewal.claims.has(claim)) {
    renewal.hurry()
    return failed?.()
  }
  // The window of the first tap may have been closed and opened again.
  if (sentFor.get(claim)?.some(request => requests.isWaiting(request))) return failed?.()
  const settle = (reply: ReplyOf[Id]) => {
    renewal.claims.delete(claim)
    sentFor.delete(claim)
    sort(reply, answers)
  }
  const lose = (error: Error) => {
    if (claim) renewal.claims.set(claim, renewed)
    lost?.(error)
    failed?.()
    // Whoever was told of the silence has gone on without the answer.
    return !lost && !failed
  }
  const answersIt = isAnswer && ((reply: ReplyOf[Id]) => refusalCode(reply) !== 0 || isAnswer(reply))
  const sent = requests.sentBy(() => NetManger.send(id, message, settle, lose, undefined, answersIt))
  if (claim && !mayRepeat) sentFor.set(claim, sent)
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
