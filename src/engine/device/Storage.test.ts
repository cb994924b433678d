/** The storage when the browser refuses. */
import { afterEach, expect, test, vi } from 'vitest'
import { Storage } from './Storage.ts'

afterEach(() => vi.unstubAllGlobals())

test('what a full storage refuses is still read back, and a later write reaches it again', () => {
  const saved = new Map([['volume', 'old']])
  const setItem = vi.fn(saved.set.bind(saved)).mockImplementationOnce(() => {
    throw new Error('full')
  })
  vi.stubGlobal('localStorage', { getItem: saved.get.bind(saved), setItem })
  expect([Storage.set('volume', 'new'), Storage.get('volume')]).toEqual([false, 'new'])
  expect([Storage.set('volume', 'newer'), Storage.get('volume'), saved.get('volume')]).toEqual([true, 'newer', 'newer'])
})

test('it works without any storage', () => {
  vi.stubGlobal('localStorage', undefined)
  expect(Storage.get('name')).toBeUndefined()
  Storage.set('name', 'Mei')
  expect(Storage.get('name')).toBe('Mei')
  Storage.remove('name')
  expect(Storage.get('name')).toBeUndefined()
})
