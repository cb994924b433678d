/** Round trips through real sockets, while each of 200 players asks once a second. */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import type { TestPlayer } from '../client/Door.ts'
import { spawnServer } from '../client/spawnServer.ts'
import type { Measurement } from './Measurement.ts'

const PLAYERS = 200
const ROUNDS = 4

type Ask = (player: TestPlayer, round: number) => Promise<{ errorCode: number }>

const read: Ask = ({ client }) => client.request(CSProtos.GameLikeValue, {})
const write: Ask = ({ client }, round) => client.request(CSProtos.ChangeRoleData, { sign: { value: `round${round}` } })

export async function measureServer(): Promise<Measurement[]> {
  const dataFolder = mkdtempSync(join(tmpdir(), 'village-'))
  const server = await spawnServer(dataFolder)
  try {
    const players = await Promise.all(Array.from({ length: PLAYERS }, (_, i) => server.play(`player${i}`)))
    return [await measure('Request that reads', players, read), await measure('Request that writes', players, write)]
  } finally {
    await server.kill()
    rmSync(dataFolder, { recursive: true, force: true })
  }
}

async function measure(what: string, players: TestPlayer[], ask: Ask): Promise<Measurement> {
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
