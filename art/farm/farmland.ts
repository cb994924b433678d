/** Farmland: the field grows with its level, the crop on it with time. */
import { type Art, place } from '../buildings/art.ts'
import { sprite } from '../house/sprite.ts'
import { at, circle, fade, foot, inLight, line, path, points, repeat, rng, segment } from '../kit/index.ts'
import { type Frame, frame } from '../kit/iso.ts'
import { fence } from '../nature/fence.ts'
import { C } from '../palette.ts'
import { barrel, drum, lantern, pole, sails, tuft } from '../props/index.ts'
import { plantRow, type Stage } from './field.ts'
import { border, type Edging, groundShade, ridge, rowsOf, soil, WOODEN } from './soil.ts'
import { cotton, peanuts, soybean, wheat } from './staples.ts'
import { rice } from './vegetables.ts'

const SIZE = { w: 2, l: 2 }
export const CROPS = { rice, wheat, soybean, peanuts, cotton }

/** Bare earth, then wood, then stone. */
const EARTHEN: Edging = { light: C.soil, dark: C.soilDim, post: 0, beam: 0 }
const STONY: Edging = { light: '#f3ead8', dark: '#a08c94', post: 15, beam: 10 }
const EDGINGS = [EARTHEN, WOODEN, WOODEN, STONY, STONY]

const scarecrow =
  pole(0, 0, 52, 5) +
  line('M-24 -36L24 -30', C.woodDim, 4) +
  path('M-10 -42L24 -38L22 -28L11 -28L12 -12L-12 -14L-10 -28L-24 -32L-23 -42Z', '#5f93c8') +
  circle(0, -50, 10, '#f3dfb8') +
  circle(-3, -50, 1.6, C.ink) +
  circle(4, -50, 1.6, C.ink) +
  path('M-20 -55C-10 -51 10 -51 20 -55C12 -60 7 -70 0 -70C-7 -70 -12 -60 -20 -55Z', C.straw)
/** Higher than any crop: the sails turn above the ears. */
const HUB = 82
const tower =
  foot(12) +
  drum(12.5, HUB - 4, '#fff0d2', 8.5) +
  path(`M-13 ${6 - HUB}L0 ${-HUB - 16}L13 ${6 - HUB}Q0 ${12 - HUB} -13 ${6 - HUB}Z`, C.terra) +
  path('M-5 -4V-14A5 5 0 0 1 5 -14V-3Z', C.door)

/** Grass grows back over the edge of a field without a frame. */
const EDGE: [x: number, y: number][] = points(
  '0.5 1.94, 1.15 1.97, 1.75 1.92, 1.95 1.3, 1.92 0.5, 0.1 1.5, 0.9 0.08, 0.08 0.7',
)
const overgrown = (f: Frame) =>
  EDGE.map(([x, y], i) => at(...f(x, y), tuft(0.8 + (i % 3) * 0.15, i % 2 ? C.tuft : C.leaf))).join('')

/** What stands in the far corner, behind the plants. */
const CORNER = ['', barrel(1), scarecrow, scarecrow, tower]

/** Pales along the two far sides. */
const farFence = (f: Frame, kind: 'wood' | 'bamboo') =>
  repeat(SIZE.w, i => at(...f(i + 1, 0.03), fence('x', kind))) +
  repeat(SIZE.l, i => at(...f(0.03, i + 1), fence('y', kind)))

/** Water runs along the two near sides. */
function channel(f: Frame) {
  const run = (z: number, colour: string, width: number) =>
    line(segment(f(0.1, 1.88, z), f(1.88, 1.88, z)) + segment(f(1.88, 1.88, z), f(1.88, 0.1, z)), colour, width)
  return run(5, C.stoneDim, 13) + run(6, C.waterDim, 8) + run(6, C.water, 5)
}

/** The field without a crop, at levels 1 to 5. */
export function farmland(level: number): Art {
  const f = frame(SIZE.w, SIZE.l)
  const { far, near } = border(f, EDGINGS[level - 1])
  const lamp = pole(0, 0, 44, 5, C.red) + at(0, -42, lantern(1))
  const rows = rowsOf(f).map(y => ridge(f, y))
  const body = [
    far,
    soil(f, true),
    level > 1 ? at(...f(0.22, 0.22), CORNER[level - 1]) : '',
    ...rows,
    level > 3 ? channel(f) : '',
    near,
    level === 5 ? at(...f(1.94, 0.08), lamp) + at(...f(0.08, 1.94), lamp) : '',
  ]
  const grass = level === 1 ? overgrown(f) : ''
  const fences = level > 2 ? farFence(f, level === 5 ? 'bamboo' : 'wood') : ''
  const parts = level === 5 ? place(SIZE.w, SIZE.l, [[0.3, 0.3, HUB, sails(27, fade(C.white, C.paper))]]) : []
  return { ...SIZE, still: fences + sprite(body.join(''), groundShade(f)) + grass, parts }
}

/** The rows grow lighter towards the front, so that one sees them in a full field too. */
const inRow = (ahead: number, plants: string) => {
  const shade = 1 - ahead
  return inLight(
    { tint: [1 - 0.03 * shade, 1 - 0.12 * shade, 1 - 0.13 * shade], haze: ['#fff0a0', 0.3 * ahead ** 2] },
    plants,
  )
}

/** The crop alone: it lies over the field. 1 sown, 2 half grown, 3 ripe. */
export function crop(name: keyof typeof CROPS, stage: Exclude<Stage, 0>): Art {
  const f = frame(SIZE.w, SIZE.l)
  const random = rng(7)
  const rows = rowsOf(f)
  const plants = rows.map((y, i) => inRow(i / (rows.length - 1), plantRow(f, y, stage, CROPS[name], random)))
  return { ...SIZE, still: sprite(plants.join('')), parts: [] }
}
