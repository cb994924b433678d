/** What the tables name and no job makes, or makes otherwise, is traced to its row. */
import { expect, test } from 'vitest'
import type { Catalog, CatalogEntry } from '../../src/engine/formats/Catalog.ts'
import { allTables } from '../allTables.ts'
import { checkAssets } from './checkAssets.ts'
import { namedAssets } from './namedAssets.ts'

const named = namedAssets(allTables)
const catalog = Object.fromEntries(named.map(({ path, kind, loops }) => [path, { kind, loops }])) as Catalog
const RIPPLE = 'spine/decorate/water/shuiwen1/spine'
const animations = { [RIPPLE]: ['animation'], 'spine/decorate/water/boat/spine': ['animation'] }

test.each<[string, CatalogEntry | undefined, string, RegExp]>([
  ['texture/smallitem/item10030001', undefined, 'Item 10030001 small_icon', /no job/],
  ['texture/fruit/coinfruit_full', undefined, 'Building 20110067 bubble_icon[1].icon', /no job/],
  ['spine/display/tian/spine', undefined, 'People 1 display.res', /no job/],
  ['texture/build/base/2_2', undefined, 'BuildingDesc 10130001 width', /no job/],
  ['spine/build/farmland_1_working/tex-10030001', undefined, 'SpineInfo 1100001 mount_list[0]', /no job/],
  ['spine/animal/gou/spine', { kind: 'atlas' }, 'Animal 1 spine', /made as atlas, not as skeleton/],
  ['audio/train/traingoing', { kind: 'sound' }, 'Sound Train>going file', /not composed as a loop/],
  ['audio/all/chat', { kind: 'sound', loops: true }, 'Sound All>chat file', /played once/],
])('%s made as %j is a breach of %s', (path, entry, place, rule) => {
  const breaches = checkAssets(named, { ...catalog, [path]: entry } as Catalog, animations)
  expect(breaches.map(({ table, row, field }) => `${table} ${row} ${field}`)).toContain(place)
  for (const breach of breaches) {
    expect(breach.rule).toContain(path)
    expect(breach.rule).toMatch(rule)
  }
})

test('a skeleton must have the animations that are played on it', () => {
  expect(checkAssets(named, catalog, { ...animations, [RIPPLE]: ['idle'] })).toMatchObject([
    { table: 'InitMapObjects', row: '1', rule: `${RIPPLE} has no animation animation` },
  ])
})
