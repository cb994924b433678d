/** A player's way into a server: register, log in, enter the game. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { TUTORIAL_DONE } from '../../rules/ids.ts'
import { TestClient } from './TestClient.ts'

export const PASSWORD = 'harvest_77'

export type Login = Proto.Login.L2C_LoginAccount

export interface TestPlayer {
  client: TestClient
  roleId: number
  login: Login
  /** The state on entering. */
  info: Proto.Game.G2C_LoginRole
}

export class Door {
  constructor(
    readonly port: number,
    private readonly password = PASSWORD,
  ) {}

  loginService(): Promise<TestClient> {
    return TestClient.connect(`ws://127.0.0.1:${this.port}/test_websocket`)
  }

  /** The code of the refusal: 1 when the account exists; 0 for none. */
  async register(account: string) {
    const client = await this.loginService()
    const { errorCode } = await client.request(CSProtos.RegisterAccount, { account, password: this.password })
    await client.close()
    return errorCode
  }

  /** Registers the account unless it exists. */
  async logIn(account: string): Promise<Login> {
    await this.register(account)
    const client = await this.loginService()
    const login = await client.request(CSProtos.Login, { account, token: this.password })
    await client.close()
    if (login.errorCode !== 0) throw new Error(`Login of ${account}: code ${login.errorCode}`)
    return login
  }

  /** With the token of an earlier login, as after a lost connection; the server may have moved to this port since. */
  async enter(login: Login): Promise<TestPlayer> {
    const { roleId, roleToken, url } = login
    const client = await TestClient.connect(Object.assign(new URL(url), { port: this.port }).href)
    const info = await client.request(CSProtos.PlayerInfo, { roleId, roleToken })
    if (info.errorCode !== 0) throw new Error(`Entering as ${roleId}: code ${info.errorCode}`)
    client.received.length = 0
    return { client, roleId, login, info }
  }

  /** Whoever plays through the protocol needs no tutorial. */
  async play(account: string): Promise<TestPlayer> {
    const player = await this.enter(await this.logIn(account))
    const step = player.info.roleData!.guideStep!
    if (step.value < TUTORIAL_DONE) {
      step.value = TUTORIAL_DONE
      await player.client.request(CSProtos.ChangeRoleData, { guideStep: step })
      player.client.received.length = 0
    }
    return player
  }
}

/** Asks for a player's stored state again, on the same connection. */
export function stateOf({ client, login: { roleId, roleToken } }: TestPlayer) {
  return client.request(CSProtos.PlayerInfo, { roleId, roleToken })
}
