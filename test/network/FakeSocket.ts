/** For tests: stands in for `WebSocket`, and lets the test play the server. */
import type { Draft } from '../../proto/Draft.ts'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import type { PushOf } from '../../proto/generated/ProtoDefine.ts'

export class FakeSocket {
  static readonly all: FakeSocket[] = []

  readyState = 0
  readonly frames: Uint8Array[] = []
  onopen?: () => void
  onmessage?: (notice: { data: unknown }) => void
  onclose?: (notice: { reason: string }) => void

  constructor(readonly url: string) {
    if (!url.startsWith('ws')) throw new SyntaxError('No address')
    FakeSocket.all.push(this)
  }

  static get last() {
    return FakeSocket.all.at(-1)!
  }

  get sentIds() {
    return this.frames.map(frame => frame[0] * 256 + frame[1])
  }

  send(frame: Uint8Array) {
    this.frames.push(frame)
  }

  close() {
    this.readyState = 2
  }

  accept() {
    this.readyState = 1
    this.onopen?.()
  }

  say<Id extends keyof PushOf>(id: Id, message: Draft<PushOf[Id]> = {} as Draft<PushOf[Id]>) {
    this.sayRaw(encodeFrame(id, message as never).buffer)
  }

  sayRaw(data: ArrayBuffer | string) {
    this.onmessage?.({ data })
  }

  end() {
    this.readyState = 3
    this.onclose?.({ reason: '' })
  }
}
