/** Paper mill: wet sheets dry on boards in the sun. */
import { at, dim, down, ellipse, foot, line, lit, onWall, rect, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, beam, slab } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, lookout, onL, onR } from './growth.ts'

const SAGE = '#8db58e'
const SHEET = '#fffdf2'

/** A board that leans back, with one sheet on it; it faces the lower left. */
function dryingBoard() {
  const sheet = rect(-17, -54, 34, 46, down(SHEET, SHEET, '#efe6dd', 0.6), 1)
  const shade = line('M-12 -44H10M-12 -34H6', '#e2d8d4', 2)
  const board = rect(-22, -60, 44, 60, C.wood, 2) + rect(-22, -60, 44, 4, C.woodLit, 1)
  return beam([10, -8], [22, -34], 4) + onWall(0, 0, board + sheet + shade)
}

/** Boards side by side along x. */
const row = (count: number) =>
  ellipse(10, 0, 30 * count, 10, C.shadow, { opacity: 0.16, transform: 'rotate(26)' }) +
  repeat(count, i => at((i - (count - 1) / 2) * 47, (i - (count - 1) / 2) * 23.5, dryingBoard()))

/** Tub of pulp with the sieve across it. */
const vat =
  foot(30, 12) +
  slab(0.62, 0.5, 20, C.wood) +
  at(0, -20, at(0, -3, slab(0.62, 0.5, 1, '#f4efe4'), 0.84)) +
  beam([-40, -34], [10, -20], 3.6) +
  at(-14, -33, slab(0.3, 0.3, 2, lit('#e9d7a0', 0.2)))

export function paperMill(level: Level): Art {
  const house = body(level, {
    box: [0.2, 0.2, 1.75, by(level, 1.05, 1.2)],
    colour: SAGE,
    ...(level === 1 && { roof: 'hip', rise: 30, height: 50 }),
    ground: [onL(0.24, 'door', { color: dim(SAGE, 0.35) }), onL(0.68, 'glass', { w: 48 }), onR(0.5, 'window')],
    upper: [
      onL(0.2, 'window'),
      onL(0.5, 'board', { sign: '纸', color: '#5d8a68' }),
      onL(0.8, 'window'),
      onR(0.5, 'window'),
    ],
  })
  return grown(level, {
    size: [2, 3],
    seed: 65,
    volumes: [house, lookout(house)],
    things: [
      [1, 0.95, 2.62, row(by(level, 2, 3))],
      [3, 0.95, 1.95, row(3)],
      [1, 1.82, 1.92, vat],
      [2, 1.92, 1.34, banner('纸', '#5d8a68', 0.85)],
    ],
  })
}
