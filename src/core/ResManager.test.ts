/** Loading, counting and letting go, against a server made of a few records. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

// Vitest hoists this above the imports, so the modules that `start` loads see three packages.
vi.mock('../ui/BUILT_PACKAGES.ts', () => ({ BUILT_PACKAGES: ['Common', 'Main', 'Mail'] }))

const MINUTE = 60_000
/**
 * The id is the name filled up to eight characters: `Mail` becomes `Mail0000`, which an address
 * further down uses.
 */
const pack = (name: string, dependencies: string[]) => ({ name, id: name.padEnd(8, '0'), dependencies, components: {} })
const PACKAGES = { Common: pack('Common', []), Main: pack('Main', ['Common']), Mail: pack('Mail', ['Common']) }
const FILES = {
  'ui/all.json': { styles: {}, ...PACKAGES },
  'ui/styles.json': {},
  'ui/Common.json': PACKAGES.Common,
  'ui/Main.json': PACKAGES.Main,
  'ui/Mail.json': PACKAGES.Mail,
  'tables/all.txt': 'json/Item\n{"1":{"id":1}}',
  'json/Item.json': { 1: { id: 1 } },
  'tilemap/map.json': { atlases: [] },
}

/**
 * `missing` takes request paths, which are answered with 404, and sound paths, whose load rejects.
 */
async function start(...missing: string[]) {
  // Imported here and not at the top because `beforeEach` resets the modules: each test gets fresh
  // caches, and the engine classes it receives are the ones ResManager uses.
  const engine = await import('../engine/index.ts')
  const { Assets, SoundAsset } = engine
  Assets.catalog = {
    'json/Item': { kind: 'json' },
    'tilemap/map': { kind: 'tilemap' },
    'texture/hen': { kind: 'picture', scale: 1 },
  }
  const requests: string[] = []
  vi.stubGlobal('fetch', async (url: string) => {
    const file = url.replace('/assets/', '') as keyof typeof FILES
    requests.push(file)
    const content = FILES[file]
    if (!content || missing.includes(file)) return new Response('', { status: 404 })
    return typeof content === 'string' ? new Response(content) : Response.json(content)
  })
  const loads = vi.spyOn(SoundAsset, 'load').mockImplementation(async path => {
    if (missing.includes(path)) throw new Error('gone')
    return new SoundAsset(path, {} as AudioBuffer)
  })
  const { ResManager, ResType } = await import('./ResManager.ts')
  ResManager.init()
  const { TimerManager } = await import('./TimerManager.ts')
  return {
    ...engine,
    ...(await import('../gui/index.ts')),
    ...(await import('./ResNode.ts')),
    ResManager,
    requests,
    loads,
    tick: () => TimerManager.doUpdate(1 / 30),
    cached: (path: string) => ResManager.getCacheRes(path, ResType.Audio),
    preload: (progress?: (done: number, total: number) => void) =>
      new Promise<void>(resolve => ResManager.preloadAllRes(resolve, undefined, progress)),
    refs: () => Object.fromEntries(ResManager.showLeakPkgs()[0].map(({ name, ref }) => [name, ref])),
    // The faked clock moves only here, so the minutes of one test add up.
    cleanAfter(minutes: number) {
      vi.setSystemTime(Date.now() + minutes * MINUTE)
      ResManager.clearCache()
    },
  }
}

/**
 * A real timer, which lets pending promise callbacks run first. It works because only `Date` is
 * faked.
 */
const settle = () => new Promise(resolve => setTimeout(resolve))
/**
 * Puts the arguments of all calls in one list, so its length counts arguments, not calls.
 */
const errors = () => vi.mocked(console.error).mock.calls.flat()

beforeEach(() => {
  vi.resetModules()
  vi.useFakeTimers({ toFake: ['Date'] })
  for (const level of ['debug', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {})
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('the preload asks only for what exists, and its progress never goes back', async () => {
  const { ResManager, preload, requests, refs } = await start()
  const shares: number[] = []
  await preload((done, total) => shares.push(done / total))
  expect(requests.sort()).toEqual(['tables/all.txt', 'tilemap/map.json', 'ui/all.json'])
  // A sorted copy equals the original only if no share is below the one before it; equal
  // neighbours pass.
  expect(shares).toEqual([...shares].sort((a, b) => a - b))
  expect(shares.at(-1)).toBe(1)
  // The 2 are Main and Mail, which both depend on `Common`.
  expect(refs()).toEqual({ Common: 2, Main: 0, Mail: 0 })
  expect(errors()).toEqual([])

  expect(ResManager.getRes('texture/hen')).toBeUndefined()
  ResManager.releaseJsonRes('json/Item')
  expect(ResManager.getRes('json/Item')).toBeNull()
})

test('the preload completes whatever fails, and tables and screens come singly where their bundles do not', async () => {
  const { ResManager, preload, refs } = await start('tables/all.txt', 'ui/all.json', 'ui/Mail.json', 'tilemap/map.json')
  await preload()
  expect(errors()).toHaveLength(4)
  expect(refs()).toEqual({ Common: 1, Main: 0 })
  expect(ResManager.getRes('json/Item')?.data).toEqual({ 1: { id: 1 } })
  // Mail still can't load, but its callback has to come, or this promise would hold the test until
  // it times out.
  await new Promise<void>(resolve => ResManager.loadPackage('Mail', resolve))
})

test('a package goes an hour after its last user, but never under a living view, and can come back', async () => {
  const { ResManager, Packages, hooks, preload, refs, cleanAfter } = await start()
  await preload()
  hooks.creatingByName!('ui://Main/MainView', 'Main')
  // Mail has no reference; only the living view keeps it through the 61 minutes.
  Packages.get('Mail')!.liveViews = 1
  cleanAfter(61)
  expect(refs()).toEqual({ Common: 2, Main: 1, Mail: 0 })

  Packages.get('Mail')!.liveViews = 0
  // Told twice for one creation: the count must stop at 0, not fall to -1.
  for (const _ of [1, 2]) hooks.destroyed!({ address: 'ui://Main/MainView' } as never)
  // Mail has now been unused for 120 minutes and goes, and its reference to `Common` with it. Main
  // was let go only 59 minutes ago.
  cleanAfter(59)
  expect(refs()).toEqual({ Common: 1, Main: 0 })
  cleanAfter(2)
  // No time has passed since the last pass. `Common` was still counted for Main when that one
  // began, and must be gone now too.
  cleanAfter(0)
  expect(refs()).toEqual({})

  // One package, addressed by id and by name at once. `Common` comes back with it and is counted
  // once, not once for each request.
  const urls = ['ui://Mail0000MailWin', 'ui://Mail/MailWin']
  await Promise.all(urls.map(url => new Promise<void>(resolve => ResManager.loadPackage(url, resolve))))
  expect(refs()).toEqual({ Common: 1, Mail: 0 })
})

test('one load serves all who wait; a cached asset comes at the next tick and outlasts a clean-up before it', async () => {
  const { ResManager, SoundAsset, loads, tick, cached, cleanAfter } = await start()
  const told: string[] = []
  const ask = (name: string) => ResManager.loadRes('audio/a', SoundAsset, () => told.push(name))
  // Throws when it is told; the two that wait behind it must be told all the same.
  ResManager.loadRes('audio/a', SoundAsset, () => expect.fail('a callback that throws'))
  ask('first')
  ask('second')
  await settle()
  // The asset is cached by now, so this answer waits for the tick. Six minutes exceed the asset's
  // five, but the waiting request keeps it.
  ask('third')
  cleanAfter(6)
  expect([told.join(), cached('audio/a')?.refCount]).toEqual(['first,second', 1])
  tick()
  cleanAfter(0)
  expect([told.at(-1), cached('audio/a'), loads.mock.calls.length]).toEqual(['third', null, 1])
})

test("an asset's five minutes begin when its node is destroyed", async () => {
  const { ResNode, SoundAsset, Node, cached, cleanAfter } = await start()
  const node = new ResNode('audio/a', SoundAsset)
  await settle()
  // Ten minutes in use don't count. After the destruction, 4 minutes leave the asset cached and
  // 4+2 = 6 don't.
  cleanAfter(10)
  node.destroy()
  Node.removeDestroyed()
  cleanAfter(4)
  expect(cached('audio/a')?.refCount).toBe(1)
  cleanAfter(2)
  expect(cached('audio/a')).toBeNull()
})

test('a node answers only its latest request, and keeps what it shows when that fails', async () => {
  const { ResNode, SoundAsset, cached } = await start('audio/gone')
  const told: string[] = []
  const node = new ResNode('', SoundAsset)
  const show = (...names: string[]) => {
    // The requests follow each other without waiting, so the last name overtakes the others:
    // `stale` and `pending` are never told.
    for (const name of names) node.resetRes(`audio/${name}`, (_, ok) => told.push(`${name} ${ok}`))
    return settle()
  }
  await show('stale', 'a')
  await show('pending', 'a')
  await show('gone')
  await show('gone')
  // One reference is the cache's and one the node's, so the two failures have not taken `a` from
  // it.
  expect(cached('audio/a')?.refCount).toBe(2)
  // Not awaited yet, because the node has to be destroyed while this load is under way.
  const late = show('late')
  node.destroy()
  await late
  expect(told).toEqual(['a true', 'a true', 'gone false', 'gone false'])
  expect(errors()).toHaveLength(1)
})
