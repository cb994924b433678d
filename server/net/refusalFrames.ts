/** Makes the answer to a request that has failed, with a code for which the client has a text. */
import { encodeFrame } from '../../proto/encodeFrame.ts'
import type { RequestOf } from '../../proto/generated/ProtoDefine.ts'
import { messageClass } from '../../proto/messageClass.ts'
import { ErrorCode } from '../../tables/data/messages.ts'
import { NotOffered, Refusal } from '../Refusal.ts'
import { answerId } from './answerId.ts'

/** The `ErrorCode` rows that belong to no message. */
const ROW = { failed: 100001, notOffered: 100002 }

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
  if (refusal.code === undefined) return refusal instanceof NotOffered ? ROW.notOffered : ROW.failed
  const row = 100 * replyId + refusal.code
  if (row in ErrorCode) return row
  console.error(`The ErrorCode table has no text for code ${refusal.code} of reply ${replyId}`)
  return ROW.failed
}
