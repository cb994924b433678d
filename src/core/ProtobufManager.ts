/**
 * The codec of `proto/` for the client: what doesn't fit is logged and gives nothing, where the codec throws. It comes
 * while the player types his name, since nothing before the first connection needs it.
 */
import type { Type } from 'protobufjs/light.js'
import { Log } from './Log.ts'
import { importWithRetry } from './windows/importWithRetry.ts'
import { Lazy } from './windows/Lazy.ts'

const codec = new Lazy(importWithRetry(() => import('../../proto/codec.ts')) as () => Promise<Codec>)

type Codec = typeof import('../../proto/codec.ts')

export const ProtobufManager = {
  /** It keeps nothing of a player. */
  init() {},

  get isLoaded() {
    return codec.isLoaded
  },

  load: () => codec.load(),

  /** Only after it has loaded. */
  messageClass(id: number) {
    return codec.value!.messageClass(id)
  },

  checkProtoStruc(message: unknown, type: Type | undefined): boolean {
    const mistake = type ? codec.value!.findMistake(type, message) : 'no class'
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
      return codec.value!.decodeRecord(type, body)
    } catch (error) {
      Log.e('========>deserialize is error !', error)
    }
  },
}
