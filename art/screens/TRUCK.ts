/** Pictures of the deliveries: their map, and the marks on it and on the orders. */
import { icon, raw } from '../icons/index.ts'
import { at, circle, g, line } from '../kit/index.ts'
import { mistBank } from '../nature/meadow.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const SIZE = 72
const mark = (svg: string): Drawing => ({
  svg: icon(SIZE / 2, SIZE / 2, SIZE, svg),
  size: [SIZE, SIZE],
  bleed: [3, 3, 3, 3],
})

/** Somebody waves at the roadside. */
const roadEvent =
  circle(0, 0, 58, C.sky) +
  line('M-50 34Q0 16 50 34', C.road, 22) +
  raw('waving-hand', -4, -8, 78) +
  raw('red-question-mark', 40, -34, 40)
const roadPrize = raw('wrapped-gift', 0, 6, 104) + raw('red-question-mark', 34, -30, 46)

export const TRUCK: Drawings = {
  /** Over a place where no truck has been yet: its roofs look out. */
  mist: { svg: at(180, 124, mistBank(1)), size: [360, 160], scale: 0.6 },
  'road-event': mark(g(roadEvent)),
  'road-prize': mark(g(roadPrize)),
  /** Lies on a ring of wood, and grows around it. */
  'travel-ring': {
    svg:
      circle(40, 40, 35, 'none', { stroke: C.ink, strokeWidth: 12 }) +
      circle(40, 40, 35, 'none', { stroke: '#8fd04e', strokeWidth: 7 }),
    size: [80, 80],
    bleed: [2, 2, 2, 2],
  },
}
