/** A request that waits in the queue or for its reply. */
import type { ReplyOf } from '../../../proto/generated/ProtoDefine.ts'

export interface PendingRequest {
  readonly cmdId: keyof ReplyOf
  /** Encoded only when it goes out. */
  readonly data: object
  readonly target?: object
  callback?(reply: unknown): void
  failcb?(error: Error): void
  /** After its sender has been told how it ended. */
  afterwards?(): void
}
