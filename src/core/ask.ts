/** How features ask the server: what they do with an answer, with a refusal and with silence has a place each. */
import type { Draft } from '../../proto/Draft.ts'
import type { PushOf, ReplyOf, RequestOf } from '../../proto/generated/ProtoDefine.ts'
import { NetManger, refusalCode } from './NetManger.ts'

/** What is left out does nothing. */
export interface Answers<Reply> {
  accepted?(reply: Reply): void
  /** The player has already read why. */
  refused?(code: number): void
  /** No answer will come. The server may have acted all the same; after it, every feature asks for the truth by its `reload`. */
  lost?(error: Error): void
  /** After `refused` or `lost`, where both lead to the same. */
  failed?(): void
}

export function ask<Id extends keyof ReplyOf>(
  id: Id,
  message: Draft<RequestOf[Id]>,
  answers: Answers<ReplyOf[Id]> = {},
) {
  const lose = (error: Error) => {
    answers.lost?.(error)
    answers.failed?.()
  }
  NetManger.send(id, message, reply => sort(reply, answers), lose)
}

/** For a reply that also comes unasked, as after an advertisement. Whoever only hears pushes uses `addMsgListener`. */
export function hear<Id extends keyof PushOf>(id: Id, answers: Omit<Answers<PushOf[Id]>, 'lost'>) {
  NetManger.addMsgListener(id, reply => sort(reply, answers))
}

function sort<Reply>(reply: Reply, { accepted, refused, failed }: Answers<Reply>) {
  const code = refusalCode(reply as object)
  if (!code) return accepted?.(reply)
  refused?.(code)
  failed?.()
}
