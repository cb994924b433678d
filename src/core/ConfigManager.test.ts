/** Tables pass from the preload to their readers, the word filter among them. */
import { afterEach, beforeEach, expect, expectTypeOf, test, vi } from 'vitest'
import type { ItemRow } from '../../tables/generated/Tables.ts'
import { JsonAsset } from '../engine/index.ts'
import { ConfigManager } from './ConfigManager.ts'
import { Log } from './Log.ts'
import { ResManager } from './ResManager.ts'
import { SensitveWord } from './SensitveWord.ts'

const preloaded = new Map<string, JsonAsset>()
const preload = (path: string, table: object) => preloaded.set(path, new JsonAsset(path, table))

beforeEach(() => {
  vi.spyOn(ResManager, 'getRes').mockImplementation(path => preloaded.get(path) ?? null)
  vi.spyOn(ResManager, 'releaseJsonRes').mockImplementation(path => void preloaded.delete(path))
  vi.spyOn(Log, 'log').mockImplementation(() => {})
})
afterEach(() => vi.restoreAllMocks())

test('a table that comes late is taken over, released, and kept through a logout', () => {
  expect([ConfigManager.getConfig('Level'), ConfigManager.getConfigByKey('Level', 1)]).toEqual([null, null])
  const table = { 1: { id: 1 } }
  preload('json/Level', table)
  expect(ConfigManager.getConfig('Level')).toBe(table)
  expect(preloaded.has('json/Level')).toBe(false)
  ConfigManager.init()
  expect(ConfigManager.getConfig('Level')).toBe(table)
})

test('rows are typed and found by number or text; a missing one is logged', () => {
  const row = { id: 7 }
  preload('json/Item', { 7: row })
  const rows = [7, '7', 8, 'constructor'].map(key => ConfigManager.getConfigByKey('Item', key))
  expectTypeOf(rows).toEqualTypeOf<(ItemRow | null | undefined)[]>()
  expect(rows).toEqual([row, row, undefined, undefined])
  expect(vi.mocked(Log.log).mock.calls).toEqual([['Item 不存在id 8'], ['Item 不存在id constructor']])
})

test('the word filter lets all pass without its table, and takes its words by ascending id', () => {
  SensitveWord.init()
  expect(Log.log).toHaveBeenCalledWith('敏感词字库不存在')
  expect(SensitveWord.checkWord('坏蛋糕')).toBe(false)

  preload('json/SensitiveWord', { 10: { id: 10, word: '坏蛋' }, 9: { id: 9, word: '蛋糕' } })
  SensitveWord.init()
  expect(SensitveWord.replaceSensitiveWord('坏蛋糕')).toBe('坏**')
  expect(['坏-蛋', '好蛋*'].map(text => SensitveWord.checkWord(text))).toEqual([true, false])
})
