/** The players of one server, who make their moves in steps; after each step all sums are checked. */
import { once } from 'node:events'
import { type Random, random } from '../../../map/random.ts'
import { encodeFrame } from '../../../proto/encodeFrame.ts'
import { CSProtos, type RequestOf } from '../../../proto/generated/ProtoDefine.ts'
import type { Handlers } from '../../../server/game/Handlers.ts'
import type { TestPlayer } from '../../../tools/client/Door.ts'
import { errorText } from '../../../tools/client/readReply.ts'
import { stage, withActs } from '../../../tools/client/staging.ts'
import { startServer } from '../startServer.ts'
import { brokenState } from './brokenState.ts'
import { brokenSums } from './brokenSums.ts'
import { type Copy, copyOf } from './copyOf.ts'
import { Ledger } from './Ledger.ts'
import type { Move } from './Move.ts'

/** By the player of that seat. */
export type SeatedMove = Move & { seat: number }

const ACCOUNTS = ['anna', 'bert', 'cleo']

export class Match {
  /** By seat, as they are after the latest step. */
  copies: Copy[] = []
  clock!: { time: number }
  readonly ledger: Ledger
  readonly dice: Random
  private readonly players: TestPlayer[] = []
  private observer!: TestPlayer
  private steps = 0

  /** `replaced` stand in for handlers of the game. */
  constructor(
    private readonly seed: number,
    replaced?: Handlers,
  ) {
    this.ledger = new Ledger(replaced)
    this.dice = random(seed, 1)
  }

  async open() {
    const handlers = { ...this.ledger.handlers, GmCommand: withActs(this.ledger.handlers.GmCommand!) }
    const server = await startServer({ development: true, purchases: 'free', random: random(this.seed).next, handlers })
    this.clock = server.clock
    this.observer = await server.play('observer')
    for (const account of ACCOUNTS) this.players.push(await server.play(account))
    await this.look()
  }

  /** For the debug commands, which give from nothing. */
  async unchecked(moves: SeatedMove[]) {
    await Promise.all(moves.map(move => this.send(move)))
    await this.look()
  }

  /** Sends them all at the same moment. */
  async step(moves: SeatedMove[]) {
    const before = this.copies
    this.steps++
    this.ledger.entries.length = 0
    for (const { client } of this.players) client.received.length = 0
    await this.unchecked(moves)
    const faults = [...this.faults(before, moves)]
    if (faults.length > 0)
      throw new Error(`Seed ${this.seed}, step ${this.steps}: ${faults.join('; ')}\nafter ${JSON.stringify(moves)}`)
  }

  private *faults(before: Copy[], moves: SeatedMove[]) {
    const areAllRefused = this.ledger.entries.length === 0
    for (const [seat, { client, roleId }] of this.players.entries()) {
      const after = this.copies[seat]
      const refusals = client.received.filter(({ message }) => codeOf(message))
      if (refusals.some(({ id, message }) => !errorText(id, message))) yield 'a refusal has no text'
      if (areAllRefused && after.stored !== before[seat].stored) yield 'a refusal has changed something'
      if (areAllRefused && client.received.length > refusals.length) yield 'a refusal has pushed something'
      if (areAllRefused && refusals.length < moves.filter(move => move.seat === seat).length)
        yield 'a refusal has no code'
      if (areAllRefused) continue
      const entries = this.ledger.entries.filter(entry => entry.roleId === roleId)
      yield* brokenSums({ before: before[seat], after, client, entries })
      yield* brokenState(after)
    }
  }

  private send({ seat, name, body, ad }: SeatedMove) {
    const { client } = this.players[seat]
    const id = CSProtos[name] as keyof RequestOf
    if (ad === undefined) return client.request(id, body)
    return client.request(CSProtos.GameWatchAds, { type: ad, buff: encodeFrame(id, body) })
  }

  /** A pong comes behind all pushes, and unlike a request it opens no role. */
  private async look() {
    await stage(this.observer.client, observer => {
      this.copies = this.players.map(({ roleId }) => copyOf(observer, roleId))
    })
    this.observer.client.received.length = 0
    for (const { client } of this.players) client.socket.ping()
    await Promise.all(this.players.map(({ client }) => once(client.socket, 'pong')))
  }
}

const codeOf = ({ errorCode, errCode }: { errorCode?: number; errCode?: number }) => errorCode ?? errCode
