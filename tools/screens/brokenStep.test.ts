/** The guide's ways through the screen files. */
import { expect, test } from 'vitest'
import { brokenStep } from './brokenStep.ts'
import { Problems } from './Problems.ts'
import { readProject } from './read/readProject.ts'

/**
 * Shelf stands in ShopWin as a tag, Good only as the item of a list. Button belongs to another
 * package, and is reached both without a prefix and as `Common.Button`.
 */
const FILES = {
  'screens/Shop/ShopWin.xml':
    '<component><column><Shelf name="shelf"/><list name="goods" item="Good"/></column></component>',
  'screens/Shop/Shelf.xml': '<component><Button name="buy"/></component>',
  'screens/Shop/Good.xml': '<component><row><Common.Button name="take"/></row></component>',
  'screens/Common/Button.xml': '<button><text name="title"/></button>',
}
const { sources } = readProject(FILES, {}, new Problems())

// `goods.[2].buy` enters Good, which has only `take`. `buy` alone fails because a search by name
// doesn't look inside the embedded Shelf.
test.each([
  ['ShopWin', '', undefined],
  ['ShopWin', 'shelf.buy.title', undefined],
  ['ShopWin', 'goods.[{uid}].take.title', undefined],
  ['ShopWin', 'goods.[2].buy', 'buy'],
  ['ShopWin', 'shelf.[0]', '[0]'],
  ['ShopWin', 'buy', 'buy'],
  ['ToyWin', '', 'ToyWin'],
])('%s:%s breaks at %s', (window, path, broken) => {
  expect(brokenStep(sources, window, path)).toBe(broken)
})
