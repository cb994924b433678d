/** Makes the bytes of one WebSocket message: the id (16 bits, big-endian), then the body. */
import type { Draft } from './Draft.ts'
import { findMistake } from './findMistake.ts'
import type { MessageOf } from './generated/ProtoDefine.ts'
import { messageClass } from './messageClass.ts'

/** Throws when the id has no class or the message doesn't fit it. */
export function encodeFrame<Id extends keyof MessageOf>(
  id: Id,
  message: Draft<MessageOf[Id]>,
): Uint8Array<ArrayBuffer> {
  const type = messageClass(id)
  if (!type) throw new Error(`No message has the id ${id}`)
  const mistake = findMistake(type, message)
  if (mistake) throw new Error(mistake)

  const body = type.encode(message).finish()
  const frame = new Uint8Array(2 + body.length)
  frame[0] = id >> 8
  frame[1] = id & 0xff
  frame.set(body, 2)
  return frame
}
