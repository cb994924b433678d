/** Listing all assets takes too long for the compile step, so what the screens load by path is checked here. */
import { expect, test } from 'vitest'
import { listAssets } from '../../art/listAssets.ts'
import { PACKAGE_PICTURES } from '../../art/screens/PACKAGE_PICTURES.ts'
import { compileScreens } from './compileScreens.ts'
import { readSources } from './read/readSources.ts'

test('every path in a screen file or in its samples names an asset of that kind', async () => {
  const catalog = await listAssets()
  const uses = [...compileScreens(readSources(), PACKAGE_PICTURES).components.values()].flatMap(({ assets }) => assets)
  const missing = uses.filter(({ path, kind }) => catalog[path]?.kind !== kind)

  expect(uses).not.toEqual([])
  expect(missing.map(({ path, place }) => `${place.file}:${place.line}:${place.column} ${path}`)).toEqual([])
})
