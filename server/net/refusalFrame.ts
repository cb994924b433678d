/** Makes the reply to a request that has failed, with a code for which the client has a text. */
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { ProtoIdMap, type ReplyOf } from '../../proto/generated/ProtoDefine.ts'
import { messageClass } from '../../proto/messageClass.ts'
import { ErrorCode } from '../../tables/data/messages.ts'
import { Refusal } from '../Refusal.ts'

/** The `ErrorCode` row that only says "failed". */
const GENERAL_ROW = 100001

/** Anything but a `Refusal` is a fault of the server, and is logged. */
export function refusalFrame(requestId: keyof ReplyOf, error: unknown): Uint8Array {
  if (!(error instanceof Refusal)) console.error(`Request ${requestId} failed:`, error)
  const replyId = ProtoIdMap[requestId]
  const code = codeWithText(replyId, error instanceof Refusal ? error.code : undefined)
  const field = ['errorCode', 'errCode'].find(name => name in messageClass(replyId)!.fields)
  return encodeFrame(replyId, field ? { [field]: code } : {})
}

/** The client shows row 100 × reply id + code, so one negative code leads from any reply to the general row. */
function codeWithText(replyId: number, code: number | undefined): number {
  const general = GENERAL_ROW - 100 * replyId
  if (code === undefined) return general
  if (100 * replyId + code in ErrorCode) return code
  console.error(`The ErrorCode table has no text for code ${code} of reply ${replyId}`)
  return general
}
