/** Runs each request of a player as one transaction, and tells everybody once it is on disk: pushes, then the reply. */
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, ProtoIdMap } from '../../proto/generated/ProtoDefine.ts'
import type { Clock } from '../Clock.ts'
import { RoleTokens } from '../login/RoleTokens.ts'
import type { Connection } from '../net/Connection.ts'
import type { Request, Service } from '../net/Service.ts'
import { Refusal } from '../Refusal.ts'
import type { Store } from '../store/Store.ts'
import type { Handlers, Turn } from './Handlers.ts'
import { type Session, Sessions } from './Sessions.ts'
import { Transaction } from './Transaction.ts'

interface Setup {
  store: Store
  clock: Clock
  handlers: Handlers
  development: boolean
}

type AnyHandler = (turn: Turn, request: object) => object

const LOGIN_EXPIRED = 1

export class GameService implements Service {
  private readonly sessions = new Sessions()
  private readonly handlers = new Map<number, AnyHandler>()

  constructor(private readonly setup: Setup) {
    for (const [name, handler] of Object.entries(setup.handlers)) {
      this.handlers.set(CSProtos[name as keyof Handlers], handler as AnyHandler)
    }
  }

  answer(connection: Connection, request: Request): Promise<void> {
    return request.id === CSProtos.PlayerInfo
      ? this.enter(connection, request, request.message)
      : this.play(connection, request)
  }

  forget(connection: Connection) {
    this.sessions.end(connection)
  }

  private enter(connection: Connection, request: Request, session: Session): Promise<void> {
    return this.transact(transaction => {
      if (!isValid(transaction, session)) throw new Refusal(LOGIN_EXPIRED)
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

  /**
   * All frames are encoded before the commit, so one that can't be sent undoes the change. They go out in one step
   * right after it, so every client hears of changes in the order in which they happened.
   */
  private async transact(work: (transaction: Transaction) => { beforePushes?(): void; afterPushes?(): void }) {
    const { beforePushes, pushes, afterPushes } = await this.setup.store.transact(records => {
      const transaction = new Transaction(records, this.setup.clock.now())
      return { ...work(transaction), pushes: transaction.pushes() }
    })
    beforePushes?.()
    this.sessions.push(pushes)
    afterPushes?.()
  }

  private handle(transaction: Transaction, { roleId, roleToken }: Session, { id, message }: Request): Uint8Array {
    const handler = this.handlers.get(id)
    if (!handler) throw new Refusal()
    const turn: Turn = {
      ...transaction.player(roleId)!,
      now: transaction.now,
      player: id => transaction.player(id),
      records: transaction.records,
      roleToken,
      development: this.setup.development,
    }
    return encodeFrame(ProtoIdMap[id], handler(turn, message))
  }
}

const isValid = ({ records }: Transaction, { roleId, roleToken }: Session) =>
  RoleTokens.isValid(records, roleId, roleToken)
