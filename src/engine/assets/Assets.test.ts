/** Loading once, counting references, and failing in plain words. */
import { afterEach, expect, test, vi } from 'vitest'
import { Asset } from './Asset.ts'
import { Assets } from './Assets.ts'
import { JsonAsset } from './JsonAsset.ts'

const log: string[] = []
let letSlowCome: () => void

/** 'a+b' is made of 'a' and 'b'; 'bad' cannot be loaded, 'slow' waits for the test. */
class Thing extends Asset {
  static async load(path: string): Promise<Thing> {
    log.push(`load ${path}`)
    if (path === 'slow') {
      await new Promise<void>(resolve => {
        letSlowCome = resolve
      })
    }
    if (path === 'bad') throw new Error('broken')
    return new Thing(path, path.includes('+') ? await Assets.loadAll(path.split('+'), Thing) : [])
  }

  protected override free() {
    log.push(`free ${this.path}`)
  }
}

/**
 * Returns the entries since the last call and empties the log, so an expectation sees its own
 * frame alone.
 */
function endFrame() {
  Assets.freeUnused()
  return log.splice(0).join(', ')
}

afterEach(() => vi.unstubAllGlobals())

test('an asset is loaded once and freed with its last holder, its parts after it', async () => {
  const [whole, again, part] = await Promise.all(['a+b', 'a+b', 'a'].map(path => Assets.load(path, Thing)))
  for (const asset of [whole, again, part]) asset.addRef()
  // Both loads of 'a+b' gave the same object, so its count goes from 2 to 1 and it stays.
  whole.decRef()
  expect(endFrame()).toBe('load a+b, load a, load b')
  again.decRef()
  // 'b' loses its one reference when 'a+b' is disposed of. It joins the unused set while
  // `freeUnused` is still walking it, and a Set also visits what is added on the way, so both go
  // in one call. 'a' is still held by `part`.
  expect(endFrame()).toBe('free a+b, free b')
  part.decRef()
  expect([endFrame(), Assets.get('a', Thing)]).toEqual(['free a', undefined])
})

test('one that is asked for in the frame in which it is let go arrives alive', async () => {
  const first = (await Assets.load('c', Thing)).addRef()
  const asked = Assets.load('c', Thing)
  first.decRef()
  // There was no `await` since the request, so the microtask that ends the promise has not run,
  // and 'c' is passed over although its count is 0.
  Assets.freeUnused()
  ;(await asked).addRef()
  expect([endFrame(), Assets.get('c', Thing)]).toEqual(['load c', first])
})

test('parts are kept while the others load, and let go if one fails', async () => {
  const part = (await Assets.load('d', Thing)).addRef()
  const failing = Assets.load('d+slow+bad', Thing)
  // Lets the microtasks run, so that `loadAll` has its own reference on 'd' before the test gives
  // up the first.
  await new Promise(resolve => setTimeout(resolve))
  part.decRef()
  expect(endFrame()).not.toContain('free')
  letSlowCome()
  // The error names the part, not the whole, because `read` passes an AssetError on unchanged.
  await expect(failing).rejects.toMatchObject({ name: 'AssetError', path: 'bad' })
  expect(endFrame()).toBe('free d, free slow')
})

test('a failed load says why and can be tried again', async () => {
  Assets.catalog = { 'json/Item': { kind: 'json' }, 'audio/click': { kind: 'sound' } }
  // One answer for each request that gets as far as `fetch`. The missing path and the wrong kind
  // are refused by the catalog before that and use none up.
  const fetch = vi
    .fn()
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockResolvedValueOnce(new Response('', { status: 404 }))
    .mockResolvedValueOnce(new Response('{"cut'))
    .mockResolvedValueOnce(new Response('[1]'))
  vi.stubGlobal('fetch', fetch)
  await expect(Assets.load('json/None', JsonAsset)).rejects.toThrow('Cannot load "json/None": there is no such asset')
  await expect(Assets.load('audio/click', JsonAsset)).rejects.toThrow('its kind is sound, not json')
  for (const reason of ['cannot be reached', 'answers 404', 'is damaged']) {
    await expect(Assets.load('json/Item', JsonAsset)).rejects.toThrow(reason)
  }
  expect(await Assets.load('json/Item', JsonAsset)).toMatchObject({ data: [1] })
})
