/** Answers the `Login` namespace. Unlike the game's handlers these have no role yet, and wait for slow hashes. */
import { encodeFrame } from '../../proto/encodeFrame.ts'
import type { Proto } from '../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { noteBirthday } from '../features/realName.ts'
import type { Game } from '../game/Game.ts'
import type { Connection } from '../net/Connection.ts'
import { PATHS } from '../net/Gateway.ts'
import type { Request, Service } from '../net/requests.ts'
import { Refusal } from '../Refusal.ts'
import type { Store } from '../store/Store.ts'
import { createRole } from './createRole.ts'
import type { Passwords } from './Passwords.ts'
import { RoleTokens } from './RoleTokens.ts'

/**
 * An account is made by `register`, opened by `logIn` and given a birthday by `verifyName`, each
 * ending in a reply on the same connection. `logIn` remembers role and token in `loggedIn`, which
 * `verifyName` needs later. Passwords are hashed and compared between the store's transactions,
 * not inside them, so whatever was read before may have changed afterwards.
 */
const ACCOUNT = /^[A-Za-z0-9]{1,64}$/
const PASSWORD = /^[A-Za-z0-9+\-*.?,;_]{6,20}$/

export const isWellFormed = (account: string, password: string) => ACCOUNT.test(account) && PASSWORD.test(password)

export class LoginService implements Service {
  /**
   * Weakly keyed, so an entry doesn't keep its connection in memory. A further login on the same
   * connection replaces it.
   */
  private readonly loggedIn = new WeakMap<Connection, { roleId: number; roleToken: string }>()

  constructor(
    private readonly store: Store,
    private readonly game: Game,
    private readonly passwords: Passwords,
  ) {}

  async answer(connection: Connection, { id, message }: Request) {
    if (id === CSProtos.Login) await this.logIn(connection, message)
    else if (id === CSProtos.RegisterAccount) await this.register(connection, message)
    else if (id === CSProtos.RealName) await this.verifyName(connection, message)
    else throw new Refusal()
  }

  private async logIn(connection: Connection, { account: name, token: password }: Proto.Login.C2L_LoginAccount) {
    // A malformed name or password gives `false` without asking the store. That, an unknown
    // account and a wrong password all end in the same refusal, and only the last costs a
    // comparison.
    const account = isWellFormed(name, password) && (await this.store.transact(records => records.get('account', name)))
    if (!account || !(await this.passwords.matches(connection, password, account.password))) {
      throw new Refusal('wrongLogin')
    }
    // A login that was given up must not void the token of the try that followed it.
    if (!connection.isOpen) return
    const { roleId } = account
    const { roleToken, identity } = await this.store.transact(records => ({
      roleToken: RoleTokens.issue(records, roleId),
      identity: records.get('identity', roleId),
    }))
    this.loggedIn.set(connection, { roleId, roleToken })
    const url = connection.peer.serverOrigin + PATHS.game
    // Without an identity this is `undefined`, which spreads to nothing: the reply then lacks both
    // fields.
    const verified = identity && { isNameVerify: 1, birthday: identity.birthday }
    connection.send(encodeFrame(SCProtos.Login, { roleId, accountId: roleId, roleToken, url, ...verified }))
  }

  /** The request names no account: it is for the one that has logged in on this connection. */
  private async verifyName(connection: Connection, { birthday }: Proto.Login.C2L_RealNameVerify) {
    const login = this.loggedIn.get(connection)
    await this.store.transact(records => {
      // Having logged in here once isn't enough: the token must still be valid at the moment when
      // the birthday is noted, so both happen in one transaction.
      if (!login || !RoleTokens.isValid(records, login.roleId, login.roleToken)) throw new Refusal('notLoggedIn')
      noteBirthday(records, login.roleId, birthday)
    })
    connection.send(encodeFrame(SCProtos.RealName, {}))
  }

  private async register(connection: Connection, { account, password }: Proto.Login.C2L_RegisterAccount) {
    if (!isWellFormed(account, password)) throw new Refusal()
    const hash = await this.passwords.hash(connection, password)
    await this.store.transact(records => {
      // Looked up after the slow hash and together with the `set`: checked before it, two requests
      // for one name could both find it free. The refusal also comes before `createRole`, so a
      // taken name leaves no role without an account.
      if (records.get('account', account)) throw new Refusal('nameTaken')
      records.set('account', account, { roleId: createRole(this.game.begin(records)).id, password: hash })
    })
    connection.send(encodeFrame(SCProtos.RegisterAccount, {}))
  }
}
