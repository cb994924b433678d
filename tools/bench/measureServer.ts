/** Round trips through real sockets, while each of 200 players asks once a second. */
import { fork } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'
import { WebSocket } from 'ws'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import type { TestPlayer } from '../client/Door.ts'
import { spawnServer } from '../client/spawnServer.ts'
import type { Measurement } from './Measurement.ts'

const PLAYERS = 200
const ROUNDS = 4
/** Against the echo. */
const [TURNS, TRIPS] = [9, 500]

type Ask<Player> = (player: Player, round: number) => Promise<{ errorCode: number }>

const read: Ask<TestPlayer> = ({ client }) => client.request(CSProtos.GameLikeValue, {})
const write: Ask<TestPlayer> = ({ client }, round) =>
  client.request(CSProtos.ChangeRoleData, { sign: { value: `round${round}` } })

export async function measureServer(): Promise<Measurement[]> {
  const dataFolder = mkdtempSync(join(tmpdir(), 'village-'))
  const server = await spawnServer(dataFolder)
  try {
    const players = await Promise.all(Array.from({ length: PLAYERS }, (_, i) => server.play(`player${i}`)))
    return [
      await measure('Request that reads', players, read),
      await againstEcho(players[0]),
      await measure('Request that writes', players, write),
      ...(await measureTalk(players)),
    ]
  } finally {
    await server.kill()
    rmSync(dataFolder, { recursive: true, force: true })
  }
}

/** Each second another one speaks to all the others, who go on asking. */
async function measureTalk(players: TestPlayer[]): Promise<Measurement[]> {
  for (const { client } of players) await client.request(CSProtos.ChatData, {})
  const lines = players.slice(0, ROUNDS).map(async (speaker, round) => {
    await sleep(1000 * (round + 0.5))
    const text = `line ${round}`
    const start = performance.now()
    const heard = players.filter(player => player !== speaker).map(player => hears(player, text))
    await speaker.client.request(CSProtos.SendChannelChat, { text })
    await Promise.all(heard)
    return performance.now() - start
  })
  const reading = await measure('Request that reads, while the world chats', players, read)
  const slowest = Math.max(...(await Promise.all(lines)))
  return [reading, { what: `A world line to the last of ${PLAYERS} players`, value: slowest, unit: 'ms' }]
}

function hears({ client }: TestPlayer, text: string) {
  return new Promise<void>(done => {
    const look = () => {
      if (!client.messages(SCProtos.SendChannelChat).some(line => line.text === text)) return
      client.socket.off('message', look)
      done()
    }
    client.socket.on('message', look)
  })
}

/** The same bytes, to a server of its own that does nothing with them. One request takes no longer than a clock's error. */
async function againstEcho({ client }: TestPlayer): Promise<Measurement> {
  const child = fork(new URL('./echoProcess.ts', import.meta.url), { execArgv: ['--import', 'tsx'] })
  try {
    const [port] = await once(child, 'message')
    const echo = new WebSocket(`ws://127.0.0.1:${port}`)
    await once(echo, 'open')
    const [asked, echoed]: [number[], number[]] = [[], []]
    // In turns, so that both meet the same machine; the first warms up.
    for (let turn = 0; turn <= TURNS; turn++) {
      asked[turn] = await timeTrips(client.socket)
      echoed[turn] = await timeTrips(echo)
    }
    const [request, bare] = [asked, echoed].map(times => times.slice(1).sort((a, b) => a - b)[TURNS >> 1])
    const remark = `${(request * 1000).toFixed(0)} µs and ${(bare * 1000).toFixed(0)} µs, one after the other`
    return { what: 'The same request against a bare echo', value: request / bare, unit: '×', remark }
  } finally {
    child.kill()
  }
}

/** Milliseconds a trip. */
async function timeTrips(socket: WebSocket) {
  const frame = encodeFrame(CSProtos.GameLikeValue, {})
  const start = performance.now()
  for (let trip = 0; trip < TRIPS; trip++) {
    socket.send(frame)
    await once(socket, 'message')
  }
  return (performance.now() - start) / TRIPS
}

async function measure<Player>(what: string, players: Player[], ask: Ask<Player>): Promise<Measurement> {
  const trips = players.flatMap((player, place) =>
    Array.from({ length: ROUNDS }, async (_, round) => {
      await sleep(1000 * (round + place / PLAYERS))
      const start = performance.now()
      if ((await ask(player, round)).errorCode !== 0) throw new Error(`${what}: refused`)
      return performance.now() - start
    }),
  )
  const times = (await Promise.all(trips)).sort((a, b) => a - b)
  const at = (share: number) => times[Math.floor(times.length * share)]
  const remark = `median with ${PLAYERS} players; 99 % under ${at(0.99).toFixed(1)} ms`
  return { what, value: at(0.5), unit: 'ms', budget: 2, remark }
}
