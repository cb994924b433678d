/** Starts a server for the running test, with its own folder, seeded dice and a clock that stands until the test moves it. */

import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { onTestFinished } from 'vitest'
import { random } from '../../map/random.ts'
import type { GameServerOptions } from '../../server/createGameServer.ts'
import { Door } from '../../tools/client/Door.ts'
import { listen } from '../../tools/client/listen.ts'
import { TestClock } from './TestClock.ts'

export async function startServer({ dataFolder = newDataFolder(), ...options }: Partial<GameServerOptions> = {}) {
  const clock = new TestClock()
  const server = await listen({ dataFolder, clock, random: random(1).next, ...options })
  let closing: Promise<void> | undefined
  const close = () => (closing ??= server.close())
  onTestFinished(close)
  return Object.assign(new Door(server.port), { dataFolder, clock, close })
}

/** An empty folder that is deleted after the running test. */
export function newDataFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'village-'))
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }))
  return folder
}
