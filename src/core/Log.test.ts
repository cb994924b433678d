/** What reaches the console and the app. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type Script, ScriptedNative } from '../../test/native/ScriptedNative.ts'
import { Scripts } from '../../test/native/Scripts.ts'

let printed: unknown[][]

async function startWith(script: Script) {
  const native = ScriptedNative.install(script)
  vi.resetModules()
  return { native, ...(await import('./Log.ts')) }
}

beforeEach(() => {
  printed = []
  const print = (...values: unknown[]) => printed.push(values)
  vi.stubGlobal('console', { log: print, info: print, debug: print, warn: print, error: print })
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.unstubAllEnvs()
})

test('an app gets every line once, also those of the bare console, and exceptions as crash reports', async () => {
  const { Log, native } = await startWith(Scripts.reports())
  const error = new Error('broken')
  Log.i('level ', 3, Object.create(null))
  console.warn('engine')
  Log.e('failed: ', error)
  Log.e(error)
  expect(native.calls.map(({ name, payload }) => [name, payload])).toEqual([
    ['log.i', 'level 3[object]'],
    ['log.w', 'engine'],
    ['log.e', 'failed: Error: broken'],
    ['bugly.exception', JSON.stringify({ name: 'JS ERROR: broken', message: 'broken', stack: error.stack })],
  ])
  expect(printed).toHaveLength(4)
})

test('without its handler an error stays in the console', async () => {
  const { Log, native } = await startWith({ 'bugly.exception': '' })
  Log.e(new Error('broken'))
  expect([printed.length, native.calls.length]).toEqual([1, 0])
})

test("a player's console gets no objects to keep", async () => {
  vi.stubEnv('PROD', true)
  const { Log } = await startWith({})
  const village = { id: 7, self: {} }
  village.self = village
  Log.w(1, village, new Uint8Array(100), new Error('broken'))
  expect(printed).toEqual([
    [1, '{ id: 7, self: {…} }', expect.stringMatching(/11: 0, … }$/), expect.stringMatching(/^Error: broken\n/)],
  ])
})
