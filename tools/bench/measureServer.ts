/** Round trips through real sockets, while each of 200 players asks once a second. */
import { fork } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'
import { WebSocket } from 'ws'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import type { TestPlayer } from '../client/Door.ts'
import { spawnServer } from '../client/spawnServer.ts'
import type { Measurement } from './Measurement.ts'

const PLAYERS = 200
const ROUNDS = 4

type Ask<Player> = (player: Player, round: number) => Promise<{ errorCode: number }>

const read: Ask<TestPlayer> = ({ client }) => client.request(CSProtos.GameLikeValue, {})
const write: Ask<TestPlayer> = ({ client }, round) =>
  client.request(CSProtos.ChangeRoleData, { sign: { value: `round${round}` } })

export async function measureServer(): Promise<Measurement[]> {
  const dataFolder = mkdtempSync(join(tmpdir(), 'village-'))
  const server = await spawnServer(dataFolder)
  try {
    const players = await Promise.all(Array.from({ length: PLAYERS }, (_, i) => server.play(`player${i}`)))
    const reading = await measure('Request that reads', players, read)
    const bare = await measureEcho()
    return [
      reading,
      {
        what: 'The same request against a bare echo',
        value: reading.value / bare.value,
        unit: '×',
        budget: 2,
        remark: `an echo takes ${bare.value.toFixed(1)} ms`,
      },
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

/** As many sockets, as many messages, and a server of its own that does nothing with them. */
async function measureEcho() {
  const child = fork(new URL('./echoProcess.ts', import.meta.url), { execArgv: ['--import', 'tsx'] })
  try {
    const [port] = await once(child, 'message')
    const sockets = Array.from({ length: PLAYERS }, () => new WebSocket(`ws://127.0.0.1:${port}`))
    await Promise.all(sockets.map(socket => once(socket, 'open')))
    return await measure('Echo', sockets, async socket => {
      socket.send(Buffer.alloc(2))
      await once(socket, 'message')
      return { errorCode: 0 }
    })
  } finally {
    child.kill()
  }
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
