/** Real server processes are killed while they write. */
import { setTimeout as sleep } from 'node:timers/promises'
import { expect, onTestFinished, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { COINS } from '../../rules/ids.ts'
import type { TestPlayer } from '../../tools/client/Door.ts'
import { countOf } from '../../tools/client/readReply.ts'
import { spawnServer } from '../../tools/client/spawnServer.ts'
import { newDataFolder } from './startServer.ts'

const NAMES = ['anna', 'bert', 'cora', 'dora', 'emil', 'finn']
/** On a slow machine there are fewer kills rather than a longer test. */
const KILLS = { least: 3, most: 12, withinMs: 7000 }

async function spawn(dataFolder: string) {
  const server = await spawnServer(dataFolder, new URL('./payEachOther.ts', import.meta.url))
  // The process is killed even if the test fails halfway.
  onTestFinished(server.kill)
  return server
}

/** Pays until the connection is lost; resolves with the count of payments that the server has last confirmed. */
async function keepPaying({ client, info }: TestPlayer, payee: TestPlayer): Promise<number> {
  // The truck value counts payments made and the train value payments received. Starting from the
  // stored count lets the tally go on across restarts.
  let confirmed = info.roleData!.truck!.value
  for (;;) {
    // A plain time request serves as the payment here: clientTime carries the payee's role, and
    // systemTime in the reply is the payer's new count. A lost connection rejects the request and
    // ends the loop.
    const reply = await client.request(CSProtos.SystemTime, { clientTime: payee.roleId }).catch(() => undefined)
    if (!reply) return confirmed
    if (reply.errorCode === 0) confirmed = reply.systemTime
  }
}

const payInACircle = (players: TestPlayer[]) =>
  Promise.all(players.map((player, i) => keepPaying(player, players[(i + 1) % players.length])))

async function untilPaying(players: TestPlayer[]) {
  // The count starts at this call, so each client must hear 30 more messages, which proves that
  // payments are under way right now.
  const heard = players.map(({ client }) => client.received.length)
  while (players.some(({ client }, i) => client.received.length < heard[i] + 30)) await sleep(1)
}

function expectWhole(players: TestPlayer[], confirmed: number[], startCoins: number) {
  const paid = players.map(({ info }) => info.roleData!.truck!.value)
  for (const [i, { info }] of players.entries()) {
    const got = info.roleData!.train!.value
    // The one request in flight may have been done without its reply getting out.
    expect([confirmed[i], confirmed[i] + 1]).toContain(paid[i])
    // For the first player the index is -1, which picks the last one and closes the circle. A
    // difference would mean that a payment was stored for one side alone.
    expect(got).toBe(paid.at(i - 1))
    // Each payment moves one coin: with 40 received and 38 paid, a player has two more than at the
    // start.
    expect(countOf(info, COINS)).toBe(startCoins + got - paid[i])
  }
}

test('after every kill no confirmed change is missing and none is half there', { timeout: 120_000 }, async () => {
  const deadline = Date.now() + KILLS.withinMs
  const folder = newDataFolder()
  let server = await spawn(folder)
  let players = await Promise.all(NAMES.map(name => server.play(name)))
  const startCoins = countOf(players[0].info, COINS)

  for (let kills = 0; kills < KILLS.least || (kills < KILLS.most && Date.now() < deadline); kills++) {
    const paying = payInACircle(players)
    await untilPaying(players)
    // Each kill comes 3 ms later than the one before, 0, 3, 6 and so on, to hit different moments
    // of writing.
    await sleep(kills * 3)
    await server.kill()
    server = await spawn(folder)
    players = await Promise.all(players.map(player => server.enter(player.login)))
    // The payers stop when the connection is lost, so their last confirmed counts are compared
    // with what the new server has read from the folder.
    expectWhole(players, await paying, startCoins)
  }
})

test('two servers change the same roles in one folder, and one outlives the other', async () => {
  const folder = newDataFolder()
  const servers = await Promise.all([spawn(folder), spawn(folder)])
  // Neighbours in the circle are on different servers, so every payment changes a role that plays
  // on the other one.
  const players = await Promise.all(NAMES.map((name, i) => servers[i % 2].play(name)))
  expect(new Set(players.map(player => player.roleId)).size).toBe(NAMES.length)

  const paying = payInACircle(players)
  await untilPaying(players)
  await servers[0].kill()
  // Only the players of the second server can still hear anything, and they go on paying roles
  // whose own server is gone.
  await untilPaying(players.filter((_, i) => i % 2 === 1))
  await servers[1].kill()

  const next = await spawn(folder)
  const after = await Promise.all(players.map(player => next.enter(player.login)))
  expectWhole(after, await paying, countOf(players[0].info, COINS))
})
