/** Checks a message and makes the bytes of its frame. */
import type { Draft } from './Draft.ts'
import { findMistake } from './findMistake.ts'
import type { MessageOf } from './generated/ProtoDefine.ts'
import { joinFrame } from './joinFrame.ts'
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
  return joinFrame(id, type.encode(message).finish())
}
