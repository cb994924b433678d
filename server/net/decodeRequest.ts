/** Reads a request's body. A damaged one is the client's fault: it is refused, and not worth a line in the log. */
import { decodeBody } from '../../proto/decodeBody.ts'
import type { RequestOf } from '../../proto/generated/ProtoDefine.ts'
import { Refusal } from '../Refusal.ts'
import type { Request } from './Service.ts'

export function decodeRequest(id: keyof RequestOf, body: Uint8Array): Request {
  try {
    return { id, message: decodeBody(id, body) } as Request
  } catch {
    throw new Refusal()
  }
}
