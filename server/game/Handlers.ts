/** The rules of the game service: a function for each request, typed by the request's name. */
import type { Draft } from '../../proto/Draft.ts'
import type { CSProtos, ReplyOf, RequestOf } from '../../proto/generated/ProtoDefine.ts'
import type { Records } from '../store/Records.ts'
import type { Player } from './Player.ts'

/** The player who asks, and the rest of the transaction. */
export interface Turn extends Omit<Player, 'frames'> {
  now: number
  /** Any role, in the same transaction; nothing for an id that no role has. */
  player(roleId: number): Player | undefined
  /** For what belongs to no single role. */
  records: Records
  roleToken: string
  development: boolean
}

/** Synchronous: it holds the store's write lock. It returns the reply, or throws a `Refusal`. */
export type Handler<Id extends keyof RequestOf> = (
  turn: Turn,
  request: RequestOf[Id],
) => Id extends keyof ReplyOf ? Draft<ReplyOf[Id]> : undefined

export type Handlers = { [Name in keyof typeof CSProtos]?: Handler<(typeof CSProtos)[Name]> }
