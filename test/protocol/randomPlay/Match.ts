/** The players of one server, who make their moves in steps; after each step all sums are checked. */
import { once } from 'node:events'
import { type Random, random } from '../../../map/random.ts'
import { encodeFrame } from '../../../proto/encodeFrame.ts'
import { CSProtos, type RequestOf } from '../../../proto/generated/ProtoDefine.ts'
import type { Handlers } from '../../../server/game/Handlers.ts'
import type { TestPlayer } from '../../../tools/client/Door.ts'
import { errorText } from '../../../tools/client/readReply.ts'
import { stage, withActs } from '../../../tools/client/staging.ts'
import type { TestClient } from '../../../tools/client/TestClient.ts'
import { startServer } from '../startServer.ts'
import type { TestClock } from '../TestClock.ts'
import { brokenState } from './brokenState.ts'
import { brokenSums } from './brokenSums.ts'
import { chooseMove } from './chooseMove.ts'
import { type Copy, copyOf } from './copyOf.ts'
import { type Entry, GAME_HANDLERS, ledgerOf, notingHandlers } from './Ledger.ts'
import type { Move, Name } from './Move.ts'

/** By the player of that seat. */
export type SeatedMove = Move & { seat: number }

const RARE = 3
const ACCOUNTS = ['anna', 'bert', 'cleo']

export class Match {
  /** By seat, as they are after the latest step. */
  copies: Copy[] = []
  clock!: TestClock
  dataFolder!: string
  /** What has succeeded in the latest step. */
  entries: Entry[] = []
  readonly dice: Random
  readonly players: TestPlayer[] = []
  private observer!: TestPlayer
  private readonly successes = new Map<Name, number>()
  private steps = 0

  /** `replaced` stand in for handlers of the game. */
  constructor(
    private readonly seed: number,
    private readonly replaced?: Handlers,
  ) {
    this.dice = random(seed, 1)
  }

  /** Goes on in a folder where these players exist already, if one is given. */
  async open({ dataFolder, time }: { dataFolder?: string; time?: number } = {}) {
    const noting = notingHandlers(this.replaced)
    const handlers = { ...noting, GmCommand: withActs(noting.GmCommand!) }
    const server = await startServer({
      dataFolder,
      development: true,
      purchases: 'free',
      random: random(this.seed).next,
      handlers,
    })
    this.clock = server.clock
    if (time) this.clock.time = time
    this.dataFolder = server.dataFolder
    this.observer = await server.play('observer')
    for (const account of ACCOUNTS) this.players.push(await server.play(account))
    await this.look()
  }

  /** What has succeeded less often is tried more. */
  isRare = (name: Name) => (this.successes.get(name) ?? 0) < RARE

  neverDone() {
    return Object.keys(GAME_HANDLERS).filter(name => !this.successes.has(name as Name))
  }

  /** Nothing when the state offers no ids for it. */
  choose(seat: number, name: Name) {
    const player = this.copies[seat]
    const others = this.copies.filter(other => other !== player).map(other => other.role.id)
    return chooseMove(name, { player, others, dice: this.dice })
  }

  /** For the debug commands, which give from nothing. */
  async unchecked(moves: SeatedMove[]) {
    await Promise.all(moves.map(move => send(this.players[move.seat].client, move)))
    await this.look()
  }

  /** Sends them all at the same moment. */
  async step(moves: SeatedMove[]) {
    const before = this.copies
    this.steps++
    for (const { client } of this.players) client.received.length = 0
    await this.unchecked(moves)
    const faults = [...this.faults(before, moves)]
    if (faults.length > 0)
      throw new Error(`Seed ${this.seed}, step ${this.steps}: ${faults.join('; ')}\nafter ${JSON.stringify(moves)}`)
  }

  private *faults(before: Copy[], moves: SeatedMove[]) {
    const areAllRefused = this.entries.length === 0
    for (const [seat, { client, roleId }] of this.players.entries()) {
      const after = this.copies[seat]
      const refusals = client.received.filter(({ message }) => codeOf(message))
      if (refusals.some(({ id, message }) => !errorText(id, message))) yield 'a refusal has no text'
      if (areAllRefused && after.stored !== before[seat].stored) yield 'a refusal has changed something'
      if (areAllRefused && client.received.length > refusals.length) yield 'a refusal has pushed something'
      if (areAllRefused && refusals.length < moves.filter(move => move.seat === seat).length)
        yield 'a refusal has no code'
      if (areAllRefused) continue
      const entries = this.entries.filter(entry => entry.roleId === roleId)
      yield* brokenSums({ before: before[seat], after, client, entries })
      yield* brokenState(after)
    }
  }

  /** A pong comes behind all pushes, and unlike a request it opens no role. */
  async look() {
    await stage(this.observer.client, observer => {
      this.copies = this.players.map(({ roleId }) => copyOf(observer, roleId))
      this.entries = ledgerOf(observer).splice(0)
    })
    for (const { name } of this.entries) this.successes.set(name, (this.successes.get(name) ?? 0) + 1)
    this.observer.client.received.length = 0
    for (const { client } of this.players) client.socket.ping()
    await Promise.all(this.players.map(({ client }) => once(client.socket, 'pong')))
  }
}

export function send(client: TestClient, { name, body, ad }: Move) {
  const id = CSProtos[name] as keyof RequestOf
  if (ad === undefined) return client.request(id, body)
  return client.request(CSProtos.GameWatchAds, { type: ad, buff: encodeFrame(id, body) })
}

export const codeOf = ({ errorCode, errCode }: { errorCode?: number; errCode?: number }) => errorCode ?? errCode
