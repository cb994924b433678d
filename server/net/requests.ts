/** Requests, the services that answer them, and the answers to those that fail. */

import { decodeBody } from '../../proto/decodeBody.ts'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import {
  CSProtos,
  ProtoIdMap,
  type PushOf,
  type ReplyOf,
  type RequestOf,
  SCProtos,
} from '../../proto/generated/ProtoDefine.ts'
import { messageClass } from '../../proto/messageClass.ts'
import { REFUSALS, type RefusalName } from '../../tables/generated/Refusals.ts'
import { NotOffered, Refusal } from '../Refusal.ts'
import type { Connection } from './Connection.ts'

/** The `ErrorCode` rows that belong to no message. */
const ROW = { failed: 100001, notOffered: 100002 }

/** A decoded request; testing `id` narrows `message`. */
export type Request = { [Id in keyof RequestOf]: { id: Id; message: RequestOf[Id] } }[keyof RequestOf]

export interface Service {
  /** Sends the reply, or throws: the connection then sends a refusal. Called for one request of a connection at a time. */
  answer(connection: Connection, request: Request): Promise<void>
  /** The connection has ended, and its last request is done. */
  forget?(connection: Connection): void
}

/** Reads a request's body. A damaged one is the client's fault: it is refused, and not worth a line in the log. */
export function decodeRequest(id: keyof RequestOf, body: Uint8Array): Request {
  try {
    return { id, message: decodeBody(id, body) } as Request
  } catch {
    throw new Refusal()
  }
}

/** What answers a request: its reply or, for the one request without, the push of the same name. */
export type AnswerOf<Id extends keyof RequestOf> = Id extends keyof ReplyOf
  ? ReplyOf[Id]
  : PushOf[typeof SCProtos.TruckAccelerateCd]

const ANSWER_IDS: Record<keyof RequestOf, keyof PushOf> = {
  ...ProtoIdMap,
  [CSProtos.TruckAccelerateCd]: SCProtos.TruckAccelerateCd,
}

export const isRequestId = (id: number): id is keyof RequestOf => id in ANSWER_IDS

export const answerId = (requestId: keyof RequestOf) => ANSWER_IDS[requestId]

/** Anything but a `Refusal` is a fault of the server, and is logged. */
export function refusalFrames(requestId: keyof RequestOf, error: unknown): Uint8Array[] {
  if (!(error instanceof Refusal)) console.error(`Request ${requestId} failed:`, error)
  const refusal = error instanceof Refusal ? error : new Refusal()
  const replyId = answerId(requestId)
  const field = ['errorCode', 'errCode'].find(name => name in messageClass(replyId)!.fields)
  // The client shows row 100 × reply id + code, so a negative code leads from any reply to a general row.
  const frame = encodeFrame(replyId, field ? { [field]: rowOf(replyId, refusal) - 100 * replyId } : {})
  return refusal.inner ? [...refusalFrames(refusal.inner.id, refusal.inner.error), frame] : [frame]
}

function rowOf(replyId: number, refusal: Refusal): number {
  const { reason } = refusal
  if (reason === undefined) return refusal instanceof NotOffered ? ROW.notOffered : ROW.failed
  const codes: Partial<Record<RefusalName, number>> | undefined = REFUSALS[replyId as keyof typeof REFUSALS]
  const code = codes?.[reason]
  if (code) return 100 * replyId + code
  console.error(`Reply ${replyId} has no text for the refusal "${reason}"`)
  return ROW.failed
}
