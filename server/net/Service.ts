/** What answers the requests of the connections to one path. */
import type { RequestOf } from '../../proto/generated/ProtoDefine.ts'
import type { Connection } from './Connection.ts'

/** A decoded request; testing `id` narrows `message`. */
export type Request = { [Id in keyof RequestOf]: { id: Id; message: RequestOf[Id] } }[keyof RequestOf]

export interface Service {
  /** Sends the reply, or throws: the connection then sends a refusal. Called for one request of a connection at a time. */
  answer(connection: Connection, request: Request): Promise<void>
  /** The connection has ended, and its last request is done. */
  forget?(connection: Connection): void
}
