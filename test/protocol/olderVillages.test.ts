/** A data folder from before there were achievements, old things, rooms, lovers, offers, mail and the guide. */
import { readFileSync } from 'node:fs'
import { gunzipSync } from 'node:zlib'
import { expect, onTestFinished, test, vi } from 'vitest'
import { Store } from '../../server/store/Store.ts'
import type { Stored } from '../../server/store/Stored.ts'
import { Match } from './randomPlay/Match.ts'
import { playRandomly } from './randomPlay/playRandomly.ts'
import { newDataFolder } from './startServer.ts'

interface Older {
  /** When it was last played in. */
  time: number
  records: { [Kind in keyof Stored]: [Kind, string, Stored[Kind]] }[keyof Stored][]
}

const DAY = 86400

test.each([0, 9 * DAY])('older villages are played on after %i seconds', { timeout: 120_000 }, async pause => {
  const faults = vi.spyOn(console, 'error')
  onTestFinished(() => faults.mockRestore())
  const file = new URL('./olderVillages.json.gz', import.meta.url)
  const { time, records }: Older = JSON.parse(String(gunzipSync(readFileSync(file))))
  const dataFolder = newDataFolder()
  const store = new Store(dataFolder, { openTime: time })
  await store.transact(stored => records.forEach(([kind, key, record]) => void stored.set(kind, key, record)))
  await store.close()

  const match = new Match(1)
  await match.open({ dataFolder, time: time + pause })
  await playRandomly(match, 100)
  expect(faults.mock.calls).toEqual([])
})
