/** Villages store the numbers of what they hold: rows may be added, but none may take another's number. */
import { expect, test } from 'vitest'
import { tables } from './tables.ts'

test.each([
  [10120001, '小花盆'],
  [10120121, '告示牌'],
  [10120131, '木长椅'],
  [10120681, '凤凰台'],
])('the kind %i is still %s', (kind, name) => {
  expect(tables.BuildingDesc[kind].name).toBe(name)
})

test.each([
  [1, 10, '信用券'],
  [14, 10, '豆沙'],
  [23, 14, '木梯'],
  [56, 23, '汤面'],
  [57, 10, '木长椅'],
  [112, 10, '凤凰台'],
  [113, 14, '木长椅'],
  [280, 23, '凤凰台'],
])("the offer %i of the room's store is still that of level %i: %s", (id, house, name) => {
  const offer = tables.DecorationShop[id]
  expect([offer.house, tables.Item[offer.item].name]).toEqual([house, name])
})

test.each([
  ['在粮铺生产3次', tables.Task[10005].tips],
  ['在养殖场生产5次', tables.Task[10013].tips],
  ['把主屋升到26级', tables.Task[101701].tips],
  ['第十七章 墨香', tables.TaskPart[101700].part_name],
  ['第三十二章 家', tables.TaskPart[103200].part_name],
  ['生产3次[color=#c1553f]木梯[/color]', tables.Helptaskcontent[2038].tips],
  ['生产1次[color=#c1553f]花棉袄[/color]', tables.Helptaskcontent[2090].tips],
])('the number of the task, chapter or request "%s" still stands for it', (words, found) => {
  expect(found).toBe(words)
})
