/** Mistakes planted in the real tables are found, and nothing else is. */
import { expect, test } from 'vitest'
import { allTables } from '../allTables.ts'
import type { TableName, Tables } from '../generated/Tables.ts'
import { checkTables } from './checkTables.ts'

/** The tables with other values in one row, or without that row. */
function planted(table: TableName, row: number | string, values: object | undefined): Tables {
  const { [row]: old, ...others } = allTables[table]
  return { ...allTables, [table]: values ? { ...allTables[table], [row]: { ...old, ...values } } : others }
}

const RICE = 10030001
const FIELD_SITE = 20130000

test.each<[TableName, number | string, object | undefined, string, RegExp]>([
  ['Item', RICE, { price: 1.5 }, 'price', /no whole number/],
  ['Item', RICE, { name: undefined }, 'name', /is missing/],
  ['Item', RICE, { prize: 1 }, 'prize', /not in the schema/],
  ['Item', RICE, { id: 7 }, 'id', /repeat the row's key/],
  ['Item', RICE, { icon: '' }, 'icon', /no name of a file/],
  ['Item', RICE, { pack_type: 3 }, 'pack_type', /none of 1, 2/],
  ['Item', RICE, { get_jump: [1, 99] }, 'get_jump[1]', /99 is no row of BuildingDesc/],
  ['Product', 10200001, { cost: [{ id: '10000001', num: 1 }] }, 'cost[0].id', /no row of Item/],
  ['Product', 10200001, { products: [] }, 'products', /no list of 1 to 1/],
  ['BubbleTalking', 1, { text: '一二三四五六七八九十一二' }, 'text', /at most 11/],
  ['Sound', 'All>chat', { volume: 'loud' }, 'volume', /no number/],
  ['Level', 50, undefined, 'id', /row is missing/],
  ['Building', FIELD_SITE, { cost: [{ num: 1, cost: 5 }] }, 'cost[0].cost', /no row of BuildingCost/],
  ['Building', 20130002, { next_level: 20130002 }, 'next_level', /circle/],
  ['Building', 20131001, { product: [10201002] }, 'product', /first good must come with level 1/],
  ['Building', FIELD_SITE, { build_limit: [] }, 'build_limit', /main house/],
  ['AreaCost', 20, { cost: 1 }, 'cost', /must rise/],
  ['Train', 1, { quality: [{ quality: 1, weight: 9999 }] }, 'quality', /add up to 10000/],
  ['InitArea', 188, { pre_click: [188] }, 'pre_click', /cannot be reached/],
  ['Global', 37, { param2: [1] }, 'param2', /1 is no row of Item/],
  ['Global', 35, { param2: allTables.Global[35].param2.slice(1) }, 'param2', /lacks 10101/],
  ['GetJump', 13006, { param1: 10110002 }, 'param1', /no kind of building/],
  ['Task', 103205, { part: 100600 }, 'part', /at most 5 goals/],
])('%s %s with %j breaks %s', (table, row, values, field, rule) => {
  const breaches = checkTables(planted(table, row, values))
  expect(breaches).toContainEqual({ table, row: String(row), field, rule: expect.stringMatching(rule) })
  expect(breaches.length).toBeLessThan(4)
})

test('a table that nobody exports is named', () => {
  const { Trigger: _, ...others } = allTables
  expect(checkTables(others as Tables)).toMatchObject([{ table: 'Trigger', rule: 'the table is missing' }])
})
