/** Tailor: a jacket with flowers, on a pole where everybody sees it. */
import { aslant, at, circle, dim, ellipse, foot, line, lit, path, points, repeat, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, beam, drum, pole, table } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, onL, onR, roofSign } from './growth.ts'

const MAGENTA = '#d5699c'
/**
 * The rolls of cloth need one height for each of these five colours, in the same order.
 */
const ROLLS = [C.red, C.sky, C.gold, '#7cc26a', '#b88ad6']

/**
 * The petals are 1.257 radians apart, a fifth of a full turn, so five of them close the ring. The
 * gold heart comes last and covers the place where they meet.
 */
const flower = (x: number, y: number, colour: string) =>
  repeat(5, i => circle(x + Math.cos(i * 1.257) * 3.2, y + Math.sin(i * 1.257) * 3.2, 2.6, colour)) +
  circle(x, y, 2, C.gold)

/** Padded jacket with wide sleeves, spread on a cross-pole. */
function jacket(scale: number, colour: string = C.red) {
  const light = aslant(lit(colour, 0.3), colour, dim(colour, 0.25))
  // The sleeves end at 48 on either side while the cross-pole reaches 54, so a bit of wood shows
  // at both ends.
  const shape = 'M-9 -92L9 -92L22 -86L48 -84V-62L24 -63L28 -26Q0 -18 -28 -26L-24 -63L-48 -62V-84L-22 -86Z'
  const blossoms = points('-34 -74, 34 -74, -14 -70, 14 -62, -16 -42, 16 -36')
  // The pole and beam come before the cloth, which must hide their middle. Blossoms, gold seams,
  // collar and buttons follow on top of it. These keep their colours whatever colour the jacket is
  // given.
  return sized(
    scale,
    foot(14) +
      pole(0, 0, 100, 6) +
      beam([-54, -84], [54, -84], 5) +
      path(shape, light) +
      blossoms.map(([x, y], i) => flower(x, y, i % 2 ? C.white : '#ffd0d6')).join('') +
      line('M0 -88L3 -24M-48 -63V-83M48 -63V-83', C.gold, 3) +
      line('M-27 -28Q0 -20 27 -28', C.gold, 3) +
      path('M-10 -93Q0 -84 10 -93L7 -97H-7Z', C.white) +
      [-74, -58, -42].map(y => circle(2.4, y, 2.2, C.gold)).join(''),
  )
}

/** Rolls of cloth on end in a crate. */
function rolls() {
  // The dark oval at the top of the drum is the wooden core on which the cloth is wound.
  const roll = (x: number, y: number, height: number, colour: string) =>
    at(x, y, drum(6, height, colour, 6, lit(colour, 0.5)) + ellipse(0, -height, 2.4, 1.2, C.woodDim))
  // One height for each entry of ROLLS; a sixth colour without a sixth height would pass undefined
  // to the drum.
  const up = [30, 38, 33, 42, 36]
  // The rolls stand 10 apart in a shallow bow. The middle one is at (0, -10) and the outer two at
  // (-20, -14) and (20, -14), so the ends lie further back, as the edges of the crate do.
  const back = ROLLS.map((colour, i) => roll(-20 + i * 10, -10 + Math.abs(i - 2) * -2, up[i], colour))
  // Just the two faces towards the viewer are drawn.
  const crate =
    path('M-28 -16L0 -2V12L-28 -2Z', C.woodLit) +
    path('M28 -16L0 -2V12L28 -2Z', C.wood) +
    line('M-28 -9L0 5L28 -9', C.woodDim, 1.6)
  // The rolls go between the shadow and the crate, so that the crate covers their lower ends.
  return foot(28, 12) + back.join('') + crate
}

/** Table with a folded cloth and scissors. */
const cuttingTable =
  table(0.85, 0.5, 20) +
  path('M-46 -44L-10 -26L10 -36L-26 -54Z', C.sky) +
  path('M-46 -44L-10 -26V-22L-46 -40Z', dim(C.sky, 0.2)) +
  line('M4 -32L20 -38M6 -40L18 -32', '#c9ced8', 2.6) +
  circle(2, -31, 2.6, 'none', { stroke: C.red, strokeWidth: 2 }) +
  circle(4, -41, 2.6, 'none', { stroke: C.red, strokeWidth: 2 })

export function tailor(level: Level): Art {
  // The house gets deeper, from 1.1 to 1.25, but the plot is three long, which leaves the front
  // for the trade.
  const house = body(level, {
    box: [0.2, 0.2, 1.7, by(level, 1.1, 1.25)],
    colour: MAGENTA,
    roof: by(level, 'hip', 'gable', 'hip'),
    ground: [onL(0.28, 'glass', { w: 44 }), onL(0.74, 'door', { color: '#b05080' }), onR(0.5, 'window')],
    upper: [
      onL(0.2, 'window'),
      onL(0.5, 'board', { sign: '衣', color: '#a8487a' }),
      onL(0.8, 'window'),
      onR(0.5, 'moon'),
    ],
  })
  // The red jacket is the sign of the shop and grows at every level, from 0.84 to 1.12. The blue
  // one that joins at level 4 is the same drawing at about half that size.
  return grown(level, {
    size: [2, 3],
    seed: 71,
    volumes: [house],
    things: [
      [1, 0.72, 2.25, jacket(by(level, 0.84, 0.92, 1, 1.06, 1.12))],
      [1, 1.82, 1.75, rolls()],
      [2, 1.75, 2.8, cuttingTable],
      roofSign(house, '衣', MAGENTA),
      [4, 0.3, 1.65, jacket(0.55, '#5a9fd0')],
      [3, 1.9, 1.25, banner('衣', '#b05080', 0.85)],
    ],
  })
}
