import { TextureSource } from 'pixi.js'
import { expect, test } from 'vitest'
import { AtlasAsset } from '../assets/AtlasAsset.ts'
import type { FrameData } from '../formats/AtlasData.ts'
import { Node } from '../scene/Node.ts'
import { PictureSequence } from './PictureSequence.ts'

const frameOf = (width: number): FrameData => ({ sheet: 0, rect: [0, 0, width, 1], scale: 1, anchor: [0.5, 0.5] })

test.each<[string, Partial<PictureSequence>, string]>([
  ['in a loop, ten a second', {}, '2312312'],
  ['once', { loop: false }, '2333333'],
  ['twice', { repeatCount: 2 }, '2312333'],
  ['at half speed', { speed: 0.5 }, '1223311'],
])('plays %s', (_, settings, widths) => {
  const sequence = Object.assign(new Node().addComponent(PictureSequence), settings)
  const frames = { c: frameOf(1), a: frameOf(2), b: frameOf(3) }
  sequence.atlas = new AtlasAsset('finger', { sheets: 1, frames }, [new TextureSource()])
  const shown = Array.from(widths, () => {
    sequence.update(0.1)
    return sequence.node.width
  })
  expect(shown.join('')).toBe(widths)
})
