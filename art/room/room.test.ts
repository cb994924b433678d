/** Any mix of pieces looks right, since all of a kind share a place and a frame. */
import { Resvg } from '@resvg/resvg-js'
import { expect, test } from 'vitest'
import { doc } from '../kit/index.ts'
import { room } from '../prefabs/house/room.ts'
import { FURNITURE, inRoom } from './index.ts'

/** Paler than this are the ends of shadows and light. */
const FAINT = 40
const ZOOM = 0.125
const BEYOND = 80

/** Whether anything is drawn outside of the frame. */
function isCutOff(slug: string) {
  const { svg, field } = inRoom(slug)
  const [x, y, width, height] = field
  const around = doc(x - BEYOND, y - BEYOND, width + 2 * BEYOND, height + 2 * BEYOND, svg)
  const image = new Resvg(around, { fitTo: { mode: 'zoom', value: ZOOM } }).render()
  const pixels = image.pixels
  const isOutside = (place: number, end: number) => place < BEYOND * ZOOM - 1 || place > end - BEYOND * ZOOM + 1
  return Array.from({ length: image.width * image.height }, (_, i) => i).some(i => {
    if (pixels[i * 4 + 3] < FAINT) return false
    return isOutside(i % image.width, image.width) || isOutside(Math.floor(i / image.width), image.height)
  })
}

test('every piece fits into the frame of its kind', () => {
  expect(Object.keys(FURNITURE).filter(isCutOff)).toEqual([])
})

test('the game, which sorts by height on the screen, draws in the same order as a thumbnail', () => {
  const slots = room().children!.filter(({ name }) => !['surround', 'floor', 'wall', 'bed', 'desk'].includes(name))
  const sorted = slots.toSorted((a, b) => b.y! - a.y!)
  expect(slots.map(({ name }) => name)).toEqual(sorted.map(({ name }) => name))
})
