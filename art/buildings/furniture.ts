/** Furniture workshop: an armchair for a giant, and a bed to try. */
import { at, dim, ellipse, foot, lit, onWall, rect, repeat } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { banner, boardPile, chair, drum, pole, slab } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, lookout, onL, onR } from './growth.ts'

const MAHOGANY = '#b3604a'
const ROSEWOOD = '#bd6a48'

/** Bed with a carved head and a red blanket. */
function bed() {
  const f = frame(1.1, 0.8)
  const knob = (x: number, y: number, height: number) =>
    pole(...f(x, y), height, 6, ROSEWOOD) + at(...f(x, y, height), drum(4, 2, C.gold))
  return (
    ellipse(...f(0.62, 0.4), 66, 28, C.shadow, { opacity: 0.22 }) +
    at(...f(0.08, 0.8), slab(0.08, 0.8, 44, ROSEWOOD)) +
    slab(1.1, 0.8, 14, ROSEWOOD) +
    at(...f(1.06, 0.76, 14), slab(0.96, 0.72, 7, '#fff3dc')) +
    at(...f(1.08, 0.78, 15), slab(0.62, 0.76, 8, C.red)) +
    at(...f(0.36, 0.7, 21), slab(0.2, 0.56, 5, C.white)) +
    knob(0.04, 0.78, 50) +
    knob(1.08, 0.04, 26) +
    knob(1.08, 0.78, 26)
  )
}

/** Wardrobe with two doors. */
const wardrobe = (colour: string) =>
  foot(26, 11) +
  slab(0.5, 0.34, 74, colour) +
  onWall(
    -37.5,
    -18.75,
    repeat(2, i => rect(3 + i * 17, -68, 14.5, 60, lit(colour, 0.22), 2)),
  ) +
  slab(0.56, 0.4, 6, dim(colour, 0.15), 74)

export function furnitureShop(level: Level): Art {
  const hall = body(level, {
    box: [0.3, 0.3, 2.6, by(level, 1.55, 1.7)],
    colour: MAHOGANY,
    height: by(level, 64, 66, 74, 64, 68),
    ground: [
      onL(0.22, 'glass', { w: 56 }),
      onL(0.54, 'door'),
      onL(0.82, 'glass', { w: 40 }),
      onR(0.5, 'gate', { w: 44 }),
    ],
    upper: [
      onL(0.16, 'moon'),
      onL(0.36, 'window'),
      onL(0.54, 'board', { sign: '具' }),
      onL(0.72, 'window'),
      onL(0.9, 'moon'),
      onR(0.5, 'window', { w: 40 }),
    ],
  })
  return grown(level, {
    size: [3, 4],
    seed: 75,
    volumes: [hall, lookout(hall)],
    things: [
      [1, 1.3, 3.2, chair(by(level, 0.78, 0.84, 0.9, 0.96, 1.02), by(level, 38, 41, 44, 47, 50), ROSEWOOD)],
      [2, 2.8, 2.8, bed()],
      [1, 0.5, 2.4, boardPile(by(level, 3, 4, 5, 6, 7), 0.4, 0.5)],
      [3, 2.9, 1.75, wardrobe('#c98450')],
      [4, 0.75, 3.78, chair(0.4, 18, C.woodLit)],
      [3, 1.95, 3.75, chair(0.4, 18, C.woodLit)],
      [2, 2.9, 3.3, banner('具', '#9a4a38')],
    ],
  })
}
