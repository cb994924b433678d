/** Files show the icons that they should. */
import { expect, test } from 'vitest'
import { tables } from '../../tables/tables.ts'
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
