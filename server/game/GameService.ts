/** Runs each request of a player as one transaction, and tells everybody once it is on disk: pushes, then the reply. */
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { RoleTokens } from '../login/RoleTokens.ts'
import type { Connection } from '../net/Connection.ts'
import type { Request, Service } from '../net/requests.ts'
import { answerId } from '../net/requests.ts'
import { NotOffered, Refusal } from '../Refusal.ts'
import type { Store } from '../store/Store.ts'
import type { Game } from './Game.ts'
import type { Ad, Turn } from './Handlers.ts'
import type { Player } from './Player.ts'
import { type Session, Sessions } from './Sessions.ts'
import type { Transaction } from './Transaction.ts'

interface Setup {
  store: Store
  game: Game
  development: boolean
}

export class GameService implements Service {
  private readonly sessions = new Sessions()

  constructor(private readonly setup: Setup) {}

  answer(connection: Connection, request: Request): Promise<void> {
    return request.id === CSProtos.PlayerInfo
      ? this.enter(connection, request, request.message)
      : this.play(connection, request)
  }

  forget(connection: Connection) {
    const session = this.sessions.of(connection)
    if (!session) return
    this.sessions.end(connection)
    this.transact(transaction => {
      if (isValid(transaction, session)) transaction.features.left(transaction.surroundings, session.roleId)
      return {}
    }).catch(error => console.error('A player’s leaving could not be noted', error))
  }

  private enter(connection: Connection, request: Request, session: Session): Promise<void> {
    return this.transact(transaction => {
      if (!isValid(transaction, session)) throw new Refusal('tokenExpired')
      const reply = this.handle(transaction, session, request)
      return { beforePushes: () => this.sessions.begin(connection, session), afterPushes: () => connection.send(reply) }
    })
  }

  private async play(connection: Connection, request: Request): Promise<void> {
    const session = this.sessions.of(connection)
    if (!session) throw new Refusal()
    return this.transact(transaction => {
      // The newer login may have happened on another server that shares the folder.
      if (!isValid(transaction, session)) return { afterPushes: () => this.sessions.kick(connection) }
      const reply = this.handle(transaction, session, request)
      return { afterPushes: () => connection.send(reply) }
    })
  }

  /** For what reaches a player in other ways than by his own requests. Nothing for an id that no role has. */
  async actOn<Result>(roleId: number, act: (player: Player) => Result): Promise<Result | undefined> {
    let result: Result | undefined
    await this.transact(transaction => {
      const player = transaction.player(roleId)
      result = player && act(player)
      return {}
    })
    return result
  }

  /**
   * All frames are encoded before the commit, so one that can't be sent undoes the change. They go out in one step
   * right after it, so every client hears of changes in the order in which they happened.
   */
  private async transact(work: (transaction: Transaction) => { beforePushes?(): void; afterPushes?(): void }) {
    const { beforePushes, pushes, afterPushes } = await this.setup.store.transact(records => {
      const transaction = this.setup.game.begin(records)
      return { ...work(transaction), pushes: transaction.pushes() }
    })
    beforePushes?.()
    this.sessions.push(pushes.beforeReply)
    afterPushes?.()
    this.sessions.push(pushes.afterReply)
  }

  private handle(transaction: Transaction, { roleId, roleToken }: Session, request: Request): Uint8Array {
    const { player, pushed } = transaction.open(roleId)!
    const run = ({ id, message }: Request, ad?: Ad): Uint8Array => {
      const handler = transaction.features.handlerOf(id)
      if (!handler) throw new NotOffered()
      const turn: Turn = { ...player, roleToken, development: this.setup.development, ad, runPaid }
      return encodeFrame(answerId(id), handler(turn, message))
    }
    const runPaid = (inner: Request, ad: Ad) => pushed.push(run(inner, ad))
    const reply = run(request)
    transaction.features.afterRequest(player, request.id)
    return reply
  }
}

const isValid = ({ surroundings }: Transaction, { roleId, roleToken }: Session) =>
  RoleTokens.isValid(surroundings.records, roleId, roleToken)
