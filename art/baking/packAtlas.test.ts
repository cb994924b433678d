/*
 * Packs three pictures, each in its own pure colour, then cuts every frame out of its encoded
 * sheet as the JSON describes it, so a wrong place shows up as a wrong colour.
 */
import sharp from 'sharp'
import { expect, test } from 'vitest'
import type { AtlasData } from '../../src/engine/formats/AtlasData.ts'
import { rect } from '../kit/index.ts'
import { centred, type Picture } from './Picture.ts'
import { packAtlas } from './packAtlas.ts'

const square = (colour: string): Picture => ({
  svg: rect(-550, -550, 1100, 1100, colour),
  field: centred(1100),
  scale: 1,
})

test('takes as many sheets as it needs, and every frame finds its own pixels and its anchor', async () => {
  // Trimmed to 20 × 30 units at scale 2, this gives 40 × 60 pixels; the origin lies 5 / 20 from
  // the left and on the lower edge.
  const post: Picture = { svg: rect(-5, -30, 20, 30, '#0000ff'), field: centred(200), scale: 2, enlarge: 4, trim: true }
  const files = await packAtlas('a', { post, red: square('#ff0000'), green: square('#00ff00') })
  const { sheets, frames }: AtlasData = JSON.parse(String(files['a.json']))
  // Two squares of 1100 would need 2200 pixels side by side, more than the 2048 of a sheet.
  expect(sheets).toBe(2)
  expect(Object.keys(frames)).toEqual(['post', 'red', 'green'])
  expect(frames.post).toMatchObject({
    rect: [expect.anything(), expect.anything(), 40, 60],
    scale: 0.5,
    anchor: [0.25, 1],
  })

  for (const [name, strongest] of [
    ['red', 0],
    ['green', 1],
    ['post', 2],
  ] as const) {
    const [left, top, width, height] = frames[name].rect
    const cut = await sharp(files[`a.${frames[name].sheet}.webp`] as Buffer)
      .extract({ left, top, width, height })
      .png()
      .toBuffer()
    const { channels, isOpaque } = await sharp(cut).stats()
    expect(isOpaque, name).toBe(true)
    expect(channels[strongest].mean, name).toBeGreaterThan(240)
  }
})
