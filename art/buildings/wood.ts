/** Carpentry: a trunk on trestles with the saw still in it. */
import type { Prop } from '../house/index.ts'
import { at, ellipse, line, path, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, beam, boardPile, log, logPile, pole } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, lookout, onL, onR } from './growth.ts'

const WALNUT = '#b5764c'
const STEEL = '#e4e8ee'

/** Two crossed legs under the trunk. */
const trestle = (x: number, y: number) => at(x, y, beam([-13, 4], [9, -34], 6) + beam([13, 0], [-9, -36], 6))

/** Saw in a wooden frame, upright in the cut. */
const frameSaw =
  line('M-16 8V-58M16 24V-42', C.woodDim, 6) +
  line('M-17 7V-59M15 23V-43', C.woodLit, 2.4) +
  path('M-12 -12L12 0V8L-12 -4Z', STEEL) +
  line('M-12 -4l4 5l2 -3l4 5l2 -3l4 5l2 -3l4 5l2 -3', '#a9b0bf', 1.6) +
  beam([-16, -58], [16, -42], 5)

const sawing = (scale: number) =>
  sized(
    scale,
    ellipse(0, -4, 62, 24, C.shadow, { opacity: 0.2 }) +
      ellipse(-4, 10, 30, 10, '#f6dca6') +
      trestle(-38, -14) +
      at(47, 26, log(1.25, 15, 'px', 22)) +
      trestle(30, 18) +
      at(0, -16, frameSaw),
  )

/** The first workshop is a roof on posts. */
const STOCK: Prop[] = [
  [0.86, 1.04, boardPile(4, 0.5, 0.6)],
  [1.62, 1.04, logPile(0.5, 8, 2)],
]

export function woodShop(level: Level): Art {
  const house = body(level, {
    box: [0.2, 0.2, 1.75, by(level, 1.1, 1.2)],
    colour: WALNUT,
    wall: 'plank',
    inside: level === 1 ? STOCK : undefined,
    ground: [onL(0.3, 'gate', { w: 48 }), onL(0.8, 'window'), onR(0.5, 'window')],
    upper: [
      onL(0.2, 'window'),
      onL(0.5, 'board', { sign: '木', color: C.woodDim }),
      onL(0.8, 'window'),
      onR(0.5, 'window'),
    ],
  })
  return grown(level, {
    size: [2, 3],
    seed: 63,
    volumes: [house, lookout(house)],
    things: [
      [1, 1.05, 1.95, sawing(by(level, 0.84, 0.92, 1))],
      [1, 1.86, 1.0, pole(0, 0, 70, 5) + pole(9, -4, 78, 5, C.woodLit) + pole(17, -9, 66, 5)],
      [2, 0.55, 2.75, boardPile(by(level, 0, 3, 5, 6, 8), 0.45, 0.7)],
      [3, 1.9, 2.86, logPile(0.55, 8, by(level, 0, 0, 2, 3, 3))],
      [2, 1.9, 1.5, banner('木', '#a2603c', 0.85)],
    ],
  })
}
