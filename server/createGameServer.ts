/** The whole local server, to be mounted on an HTTP server that also serves the page. */
import { mkdirSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'
import { Purchases } from '../rules/Purchases.ts'
import { type Clock, systemClock } from './Clock.ts'
import { allFeatures } from './features/allFeatures.ts'
import { readGiftCodes } from './features/giftCodes.ts'
import { type Payment, settlePayment } from './features/recharge/orders.ts'
import { Dice } from './game/Dice.ts'
import type { Feature } from './game/Feature.ts'
import { Features } from './game/Features.ts'
import { Game } from './game/Game.ts'
import { GameService } from './game/GameService.ts'
import { GameTime } from './game/GameTime.ts'
import type { Handlers } from './game/Handlers.ts'
import { HttpService } from './http/HttpService.ts'
import { LoginService } from './login/LoginService.ts'
import { Passwords } from './login/Passwords.ts'
import { Gateway, PATHS } from './net/Gateway.ts'
import { Store } from './store/Store.ts'

export interface GameServerOptions {
  /** Where players, reports and complaints are kept; made when it is missing. */
  dataFolder: string
  /** Where the day begins at midnight, for all players; a name such as "Europe/Berlin". */
  timeZone?: string
  clock?: Clock
  /** Takes the clock as it is, though the folder may know later times: for a village that is played in the past. */
  isPast?: boolean
  /** In place of `Math.random`. */
  random?: () => number
  /** Told to the handlers, which accept debug commands only then. */
  development?: boolean
  /** What is sold for money: `free` gives it away, `off` (the usual) refuses it. */
  purchases?: 'free' | 'off'
  /** In place of `purchases`: is handed the function to call for each order that was paid in the app. */
  payments?(settle: (payment: Payment) => Promise<boolean>): void
  /** For tests: features behind the game's own. */
  features?: Feature[]
  /** For tests: handlers beside the game's own, or in their place. */
  handlers?: Handlers
  /** For tests that make many accounts: a cheaper password hash, as a power of two. */
  passwordCost?: number
}

interface GameServer {
  /** False when the address is not the server's: the request is then untouched. */
  handleRequest(request: IncomingMessage, response: ServerResponse): boolean
  /** Likewise. */
  handleUpgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean
  /** Drops the connections, finishes the writes that have begun and closes the store. */
  close(): Promise<void>
}

export function createGameServer(options: GameServerOptions): GameServer {
  const {
    dataFolder,
    clock = systemClock,
    isPast = false,
    timeZone = 'Asia/Shanghai',
    random = Math.random,
    development = false,
    purchases = 'off',
    payments,
  } = options
  const features = new Features([...allFeatures, ...(options.features ?? []), { handlers: options.handlers }])
  const game = new Game({
    time: isPast ? clock : new GameTime(clock),
    timeZone,
    giftCodes: readGiftCodes(dataFolder),
    purchases: payments ? Purchases.app : Purchases[purchases],
    features,
    dice: new Dice(random),
  })
  mkdirSync(dataFolder, { recursive: true, mode: 0o700 })
  const store = new Store(dataFolder, { openTime: clock.now() })
  const http = new HttpService(dataFolder, clock)
  const gameService = new GameService({ store, game, development })
  payments?.(payment => settlePayment(gameService, payment))
  const gateway = new Gateway({
    [PATHS.login]: new LoginService(store, game, new Passwords(options.passwordCost)),
    [PATHS.game]: gameService,
  })
  return {
    handleRequest: (request, response) => http.handle(request, response),
    handleUpgrade: (request, socket, head) => gateway.handle(request, socket, head),
    async close() {
      await Promise.all([gateway.close(), http.close()])
      await store.close()
    },
  }
}
