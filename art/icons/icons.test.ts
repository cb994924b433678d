/** Files show the icons that they should, and the same ones every time. */
import { expect, test } from 'vitest'
import { tables } from '../../tables/tables.ts'
import { raw } from './emoji.ts'
import { FILES } from './files.ts'
import { ICONS } from './index.ts'

test('every file names an icon that is drawn', () => {
  const slugs = Object.values(FILES).flatMap(files => Object.values(files))
  expect(slugs.filter(slug => !(slug in ICONS))).toEqual([])
})

test("an item's picture bears the item's name, wherever its number moves", () => {
  for (const { id, name, icon } of Object.values(tables.Item)) {
    expect(ICONS[FILES.item[icon]]?.[0], `item ${id}`).toBe(name)
  }
})

test('a borrowed icon does not depend on what was drawn before, and shares no id with another', () => {
  const idsOf = (svg: string) => Array.from(svg.matchAll(/ id="([^"]+)"/g), match => match[1])
  const apple = raw('red-apple', 0, 0, 64, { hue: 30 })
  const peach = raw('peach', 0, 0, 64, { hue: 60 })
  expect(raw('red-apple', 0, 0, 64, { hue: 30 })).toBe(apple)
  expect(idsOf(apple).length).toBeGreaterThan(1)
  expect(idsOf(apple).filter(id => idsOf(peach).includes(id))).toEqual([])
})
