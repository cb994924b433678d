/** How features ask the server: what they do with an answer, with a refusal and with silence has a place each. */
import type { Draft } from '../../proto/Draft.ts'
import type { PushOf, ReplyOf, RequestOf } from '../../proto/generated/ProtoDefine.ts'
import { EventType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { NetManger, refusalCode } from './NetManger.ts'

/** What is left out does nothing. */
export interface Answers<Reply> {
  accepted?(reply: Reply): void
  /** The player has already read why. */
  refused?(code: number): void
  /** No answer will come. The server may have acted all the same; after it, every feature asks for the truth by its `reload`. */
  lost?(error: Error): void
  /** After `lost`, once all features hold the server's state anew: it tells whether the server has acted. */
  renewed?(): void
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
    if (answers.renewed) afterRenewal(answers.renewed)
  }
  NetManger.send(id, message, reply => sort(reply, answers), lose)
}

/** For a reply that also comes unasked, as after an advertisement. Whoever only hears pushes uses `addMsgListener`. */
export function hear<Id extends keyof PushOf>(
  id: Id,
  answers: Pick<Answers<PushOf[Id]>, 'accepted' | 'refused' | 'failed'>,
) {
  NetManger.addMsgListener(id, reply => sort(reply, answers))
}

function afterRenewal(callback: () => void) {
  const waiting = {}
  const call = () => {
    EventManager.unregAllEvent(waiting)
    callback()
  }
  EventManager.regEvent(EventType.StateRenewed, call, waiting)
}

function sort<Reply>(reply: Reply, { accepted, refused, failed }: Answers<Reply>) {
  const code = refusalCode(reply as object)
  if (!code) return accepted?.(reply)
  refused?.(code)
  failed?.()
}
