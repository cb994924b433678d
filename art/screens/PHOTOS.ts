/**
 * The two photo frames, with nothing but the picture inside: carved wood with red corners for the screen, and a postcard
 * with a blossoming branch for the whole village. And the label that both carry.
 */
import { at, circle, dim, fade, lit, path, rect, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawings } from './Drawing.ts'
import { gameTitle } from './login/gameTitle.ts'

const SIZE = 300
const ring = (from: number, to: number, colour: string) => {
  const [outer, inner] = [SIZE - from, SIZE - to]
  return path(`M${from} ${from}H${outer}V${outer}H${from}ZM${to} ${to}V${inner}H${inner}V${to}Z`, colour, {
    fillRule: 'evenodd',
  })
}

/** Drawn for the upper left corner, and turned into the others. */
const inCorners = (corner: string) =>
  [
    [0, 0, 0],
    [SIZE, 0, 90],
    [SIZE, SIZE, 180],
    [0, SIZE, 270],
  ]
    .map(([x, y, turn]) => at(x, y, corner, 1, turn))
    .join('')

const plate =
  path('M0 0H84Q84 26 62 30Q40 34 34 40Q30 62 26 84H0Z', C.ink) +
  path('M4 4H78Q76 22 58 26Q36 30 30 38Q26 60 24 78H4Z', fade(lit(C.red, 0.15), C.redDim)) +
  circle(19, 19, 8, C.gold) +
  circle(17, 17, 3, lit(C.gold, 0.7))

const wood =
  ring(0, 30, C.ink) +
  ring(3, 27, C.wood) +
  ring(3, 10, C.woodLit) +
  ring(21, 27, dim(C.wood, 0.2)) +
  ring(27, 30, C.gold) +
  inCorners(plate)

const blossom = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    repeat(5, i => at(0, 0, circle(0, -7, 6, i % 2 ? C.pink : lit(C.pink, 0.35)), 1, i * 72)) + circle(0, 0, 4, C.gold),
    size,
  )

const branch =
  path('M6 104Q14 60 40 40Q66 18 112 10L113 14Q70 26 46 46Q22 66 12 106Z', C.woodDim) +
  path('M40 42Q54 50 70 48L70 51Q52 54 37 46Z', C.woodDim) +
  [blossom(104, 14, 1.3), blossom(74, 49, 1.1), blossom(58, 26, 1.5), blossom(22, 66, 1.4), blossom(12, 98, 1.1)].join(
    '',
  )

const postcard = ring(0, 40, C.paper) + ring(36, 40, C.woodLit) + ring(8, 11, lit(C.red, 0.35)) + inCorners(branch)

export const PHOTOS: Drawings = {
  'frame-screen': { svg: wood, size: [SIZE, SIZE], cuts: [90, 90, 90, 90] },
  'frame-village': { svg: at(0, 0, postcard, 1.6), size: [480, 480], cuts: [192, 192, 192, 192] },
  label: {
    svg: rect(0, 0, 80, 80, C.ink, 20) + rect(3, 3, 74, 74, C.paper, 17),
    size: [80, 80],
    cuts: [24, 24, 24, 24],
  },
  'game-title': gameTitle,
}
