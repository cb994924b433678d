/** The rules of the game service: a function for each request, typed by the request's name. */
import type { Draft } from '../../proto/Draft.ts'
import type { CSProtos, RequestOf } from '../../proto/generated/ProtoDefine.ts'
import type { AdType } from '../../rules/AdType.ts'
import type { AnswerOf, Request } from '../net/requests.ts'
import type { Player } from './Player.ts'

/** The player who asks, and how. */
export interface Turn extends Player {
  roleToken: string
  development: boolean
  /** Present when an advertisement pays for the request. */
  ad?: Ad
  /** Runs another request as paid by an advertisement, and pushes its reply. */
  runPaid(request: Request, ad: Ad): void
}

export interface Ad {
  /** 0 has no daily limit: the handler must keep one of its own. */
  type: AdType | 0
}

/** Synchronous: it holds the store's write lock. It returns the reply, or throws a `Refusal`. */
type Handler<Id extends keyof RequestOf> = (turn: Turn, request: RequestOf[Id]) => Draft<AnswerOf<Id>>

export type Handlers = {
  [Name in keyof typeof CSProtos]?: (typeof CSProtos)[Name] extends infer Id extends keyof RequestOf
    ? Handler<Id>
    : never
}
