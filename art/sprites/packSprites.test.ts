/** Sprites are cut to size around their anchor, and held once. */
import { expect, test } from 'vitest'
import type { AtlasData } from '../../src/engine/formats/AtlasData.ts'
import { rect } from '../kit/index.ts'
import { packSprites } from './packSprites.ts'

test('a drawing with two names lies on the sheet once, and has its own size under each', async () => {
  const svg = rect(-10, -300, 40, 400, '#e5503f')
  const files = await packSprites('atlas/test', {
    small: { svg, scale: 1.5 },
    large: { svg, scale: 1.5, enlarge: 3 },
    finer: { svg, scale: 2 },
  })
  const { small, large, finer } = (JSON.parse(files['atlas/test.json'] as string) as AtlasData).frames
  expect(small).toMatchObject({ anchor: [0.25, 0.75], scale: 1.5 })
  expect(small.rect.slice(2)).toEqual([60, 600])
  expect(large).toEqual({ ...small, scale: 0.5 })
  expect(finer.rect.slice(2)).toEqual([80, 800])
})
