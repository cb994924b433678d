/** Book workshop: brushes in a pot that a man could hide in, on a pile of books. */
import { across, at, dim, down, foot, line, lit, path, repeat, sized, turned } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, drum, hoops, slab } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, onL, onR, upstairs } from './growth.ts'

/**
 * Draws the book workshop with giant brushes and book piles that grow with the level. Brushes and
 * books are built as separate pieces and then stacked or set into a pot, whose front rim is
 * painted last to hide the brush ends. printShop chooses sizes and counts by level, lets body make
 * the house, and passes it with the things around it to grown.
 */
const INDIGO = '#5c79b8'
/**
 * Piles take these in order and start again after the fifth, so a sixth book repeats the first
 * colour.
 */
const COVERS = ['#4f6fae', C.red, '#4d9a6a', C.gold, '#8d6ab0']

/** Closed book with its white edge towards the viewer. */
function book(w: number, l: number, colour: string, z: number) {
  // Cover, pages and cover add up to 2.6 + 8 + 2.6 = 13.2, the step books uses from one book to
  // the next. Change a thickness here and that step must change too, or the pile gaps or overlaps.
  return (
    slab(w, l, 2.6, colour, z) + slab(w - 0.05, l - 0.05, 8, '#fff8e6', z + 2.6) + slab(w, l, 2.6, colour, z + 10.6)
  )
}
/**
 * The remainders make the pile untidy but identical on each draw: the first three books shift by
 * -3, 2 and 0 and are 0.62, 0.57 and 0.52 wide.
 */
const books = (count: number, w = 0.62, l = 0.5) =>
  repeat(count, i => at(((i * 5) % 7) - 3, 0, book(w - (i % 3) * 0.05, l, COVERS[i % COVERS.length], i * 13.2)))

/** Writing brush, hair upwards; it leans by some degrees. */
function brush(angle: number, height: number, cane: string) {
  const shaft = across(lit(cane, 0.4), cane, dim(cane, 0.35))
  // The hair starts at the top of the cane and ends 36 above it, so a height of 58 puts the tip at
  // -94 before turning.
  const hair = path(
    `M-6 ${-height}C-10 ${-height - 16} -4 ${-height - 24} 0 ${-height - 36}C4 ${-height - 24} 10 ${-height - 16} 6 ${-height}Z`,
    down(C.ink, '#e9d3b4', '#c9a988'),
  )
  const ring = line(`M-5 ${-height}H5`, C.gold, 4)
  return turned(angle, path(`M-4 0V${-height}H4V0Z`, shaft) + hair + ring)
}

const PORCELAIN = '#f3f5f4'
const brushPot = (scale: number) =>
  sized(
    scale,
    foot(24, 10) +
      drum(22, 34, PORCELAIN, 23, '#5b3a3a') +
      hoops(22, [5, 29], '#5b83c4', 2.6) +
      path('M-14 -12q5 -8 10 0t10 0q4 -6 8 -3', 'none', { stroke: '#5b83c4', strokeWidth: 2.4 }) +
      at(-9, -32, brush(-13, 44, '#c99a5c')) +
      at(9, -32, brush(14, 40, C.red)) +
      at(0, -30, brush(2, 58, '#b9c56c')) +
      path('M-23 -34A23 10.4 0 0 0 23 -34L22 -28A22 9.9 0 0 1 -22 -28Z', dim(PORCELAIN, 0.08)),
  )

/** It begins as a narrow study with a view. */
const TOWER = {
  storeys: 2,
  height: 46,
  open: [
    onL(0.5, 'door', { color: '#48609a' }),
    onR(0.5, 'window'),
    ...upstairs(onL(0.5, 'window'), onR(0.5, 'window')),
  ],
}

export function printShop(level: Level): Art {
  // At level 1 TOWER is spread in last and supplies storeys, height and its own openings. At other
  // levels the condition is false, and spreading false adds nothing.
  const house = body(level, {
    box: by(level, [0.2, 0.2, 1.3, 1.15], [0.2, 0.2, 1.7, 1.25]),
    colour: INDIGO,
    roof: by(level, 'gable', 'gable', 'gable', 'gable', 'hip'),
    ground: [
      onL(0.5, 'door', { color: '#48609a' }),
      onL(0.16, 'window', { w: 20 }),
      onL(0.84, 'window', { w: 20 }),
      onR(0.5, 'window', { w: 40 }),
    ],
    upper: [
      onL(0.2, 'moon'),
      onL(0.5, 'board', { sign: '书', color: '#48609a' }),
      onL(0.8, 'moon'),
      onR(0.5, 'window'),
    ],
    ...(level === 1 && TOWER),
  })
  return grown(level, {
    size: [2, 3],
    seed: 69,
    volumes: [house],
    things: [
      [1, 0.72, 2.1, brushPot(by(level, 1, 1.1, 1.2, 1.28, 1.36))],
      [1, 1.55, 2.1, books(by(level, 2, 3, 4, 5, 6))],
      [3, 0.95, 2.85, books(2, 0.5, 0.42)],
      [2, 1.92, 1.4, banner('书', '#48609a', 0.85)],
    ],
  })
}
