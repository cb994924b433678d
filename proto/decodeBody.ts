/** Reads a frame's body as the message of its id. */
import { decodeRecord } from './decodeRecord.ts'
import type { MessageOf } from './generated/ProtoDefine.ts'
import { messageClass } from './messageClass.ts'

/** Throws when the id has no class or the bytes don't fit it. */
export function decodeBody<Id extends keyof MessageOf>(id: Id, body: Uint8Array): MessageOf[Id] {
  const type = messageClass(id)
  if (!type) throw new Error(`No message has the id ${id}`)
  return decodeRecord(type, body) as MessageOf[Id]
}
