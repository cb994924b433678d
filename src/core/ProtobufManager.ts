/** The codec of `proto/` for the client: what doesn't fit is logged and gives nothing, where the codec throws. */
import type { Type } from 'protobufjs/light.js'
import { decodeRecord } from '../../proto/decodeRecord.ts'
import { findMistake } from '../../proto/findMistake.ts'
import { Log } from './Log.ts'

export const ProtobufManager = {
  /** It keeps nothing of a player. */
  init() {},

  checkProtoStruc(message: unknown, type: Type | undefined): boolean {
    const mistake = type ? findMistake(type, message) : 'no class'
    if (mistake) Log.e('checkProtoStruc ===> objStruct is error!', type?.name, mistake)
    return !mistake
  },

  serializeProtoBuffer(message: object, type: Type | undefined): Uint8Array | undefined {
    if (!ProtobufManager.checkProtoStruc(message, type)) return
    try {
      return type?.encode(message).finish()
    } catch (error) {
      Log.e('========>serialize is error !', error)
    }
  },

  deserializeProtoBuffer(body: Uint8Array, type: Type): object | undefined {
    try {
      return decodeRecord(type, body)
    } catch (error) {
      Log.e('========>deserialize is error !', error)
    }
  },
}
