/** Grain shop: a stone mill with a water wheel. */
import { line, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, paddleWheel, sack, silo } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, lookout, onL, onR } from './growth.ts'

/** The mill race along the right wall, and the axle that comes out of it. */
const race = (axle: number) =>
  path('M-56 15L44 -35L64 -25L-36 25Z', C.waterDim) +
  path('M-51 15L44 -32.5L58 -25.5L-36 21.5Z', C.water) +
  line('M-30 12q6 -5 12 -2M0 -3q6 -5 12 -2M26 -17q6 -5 12 -2', C.waterLit, 2.6) +
  line(`M-16 ${-axle - 8}L4 ${-axle + 1}`, C.woodDim, 9)

export function grainShop(level: Level): Art {
  const radius = by(level, 30, 34, 38, 40, 43)
  const axle = radius + 2
  const mill = body(level, {
    box: [0.2, 0.2, by(level, 1.3, 1.4), by(level, 1.3, 1.4)],
    colour: C.rust,
    wall: by(level, 'plank', 'rock'),
    ...(level === 1 && { roof: 'hip', peak: true, height: 64, rise: 46 }),
    ground: [onL(0.5, 'door', { color: C.wood }), onL(0.14, 'window', { w: 15 }), onL(0.87, 'window', { w: 15 })],
    upper: [onL(0.25, 'window'), onL(0.75, 'window'), onR(0.5, 'moon')],
  })
  return grown(level, {
    size: [2, 2],
    seed: 51,
    volumes: [mill, lookout(mill)],
    things: [
      [1, 1.74, 0.95, race(axle)],
      [1, 0.78, 1.88, sack()],
      [1, 1.02, 1.93, sack(0.8, '#f6e3bd')],
      [2, 1.82, 1.86, banner('粮', C.rust, 0.85)],
      [3, 0.4, 1.72, silo(by(level, 0, 0, 0.52, 0.56, 0.64))],
    ],
    moving: [[1, 1.76, 0.97, axle, paddleWheel(radius)]],
  })
}
