/** The players go on at a server in a process of its own, which is killed while requests of every kind are on their way. */
import { setTimeout as sleep } from 'node:timers/promises'
import { spawnServer } from '../../../tools/client/spawnServer.ts'
import type { TestClient } from '../../../tools/client/TestClient.ts'
import { brokenState } from './brokenState.ts'
import { brokenWealth } from './brokenSums.ts'
import { DEEDS } from './chooseMove.ts'
import { codeOf, type Match, send } from './Match.ts'
import type { Name } from './Move.ts'
import { playRandomly } from './playRandomly.ts'

const TURNS = 3
const ROUNDS_BETWEEN = 25
const MOST_ANSWERS = 100
/** A friend's line looks like the answer to one's own, and a wrong gift code is refused but counted. */
const UNCLEAR: Name[] = ['SendFriendChat', 'SendChannelChat', 'GameUserCode', 'GameWatchAds']

export async function playAmidKills(match: Match) {
  const done = new Set<Name>()
  for (let turn = 0; turn < TURNS; turn++) {
    const waiting = DEEDS.filter(name => !done.has(name)).sort(() => match.dice.next() - 0.5)
    while (waiting.length > 0) {
      await playUntilKilled(match, waiting)
      for (const { name } of match.entries) done.add(name)
    }
    // Brings new chances for what was refused.
    await playRandomly(match, ROUNDS_BETWEEN)
  }
}

async function playUntilKilled(match: Match, waiting: Name[]) {
  const before = match.copies
  const server = await spawnServer(match.dataFolder, new URL('./notingServer.ts', import.meta.url), match.clock.time)
  const clients = await Promise.all(match.players.map(async ({ login }) => (await server.enter(login)).client))
  const playing = Promise.all(clients.map((client, seat) => keepPlaying(match, seat, client, waiting)))
  const left = waiting.length - match.dice.int(1, MOST_ANSWERS)
  while (waiting.length > Math.max(0, left)) await sleep(1)
  await server.kill()
  const confirmed = await playing
  await match.look()
  const faults = match.copies.flatMap((after, seat) => {
    const entries = match.entries.filter(entry => entry.roleId === after.role.id)
    const done = entries.filter(entry => !entry.isPassive && !UNCLEAR.includes(entry.name)).map(entry => entry.name)
    return [
      ...brokenState(after),
      ...brokenWealth({ before: before[seat], after, entries }),
      ...lostAnswers(confirmed[seat], done),
    ]
  })
  if (faults.length > 0) throw new Error(`After a kill: ${faults.join('; ')}`)
}

/** Until the connection is lost. Returns what the server has confirmed. */
async function keepPlaying(match: Match, seat: number, client: TestClient, waiting: Name[]) {
  const confirmed: Name[] = []
  while (waiting.length > 0) {
    const name = waiting.shift()!
    const move = match.choose(seat, name)
    if (!move) continue
    const reply = await send(client, move).catch(() => undefined)
    if (!reply) break
    if (!codeOf(reply) && !UNCLEAR.includes(name)) confirmed.push(name)
  }
  return confirmed
}

/** The one request in flight may have been done without its reply getting out. */
function* lostAnswers(confirmed: Name[], done: Name[]) {
  const isWhole = confirmed.every((name, i) => done[i] === name) && done.length <= confirmed.length + 1
  if (!isWhole) yield `confirmed were ${confirmed}, but done are ${done}`
}
