/** Pictures of the deliveries: their map, and the marks on it and on the orders. */
import { greeting } from '../icons/bodies/marks.ts'
import { sign } from '../icons/bodies/paper.ts'
import { flat, solid } from '../icons/bodies/shade.ts'
import { parcel } from '../icons/functions/presents.ts'
import { fitted } from '../icons/index.ts'
import { at, circle } from '../kit/index.ts'
import { mistBank } from '../nature/meadow.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const SIZE = 72
const mark = (draw: () => string): Drawing => ({
  svg: () => fitted(SIZE / 2, SIZE / 2, SIZE, draw()),
  size: [SIZE, SIZE],
  bleed: [3, 3, 3, 3],
})

/** Nobody knows yet what it will be. */
const unknown = (x: number, y: number, size: number) =>
  at(x, y, solid(circle(0, 0, 24, flat(C.red)) + sign('?', 0, 0, 38, C.white), 3), size / 48)

/** Somebody waves at the roadside. */
const roadEvent = () => circle(0, 0, 58, C.sky) + at(-4, 4, greeting(), 0.78) + unknown(40, -36, 48)
const roadPrize = () => parcel() + unknown(40, -36, 52)

export const TRUCK: Drawings = {
  /** Over a place where no truck has been yet: its roofs look out. */
  mist: { svg: at(180, 124, mistBank(1)), size: [360, 160], scale: 0.6 },
  'road-event': mark(roadEvent),
  'road-prize': mark(roadPrize),
  /** Lies on a ring of wood, and grows around it. */
  'travel-ring': {
    svg:
      circle(40, 40, 35, 'none', { stroke: C.ink, strokeWidth: 12 }) +
      circle(40, 40, 35, 'none', { stroke: '#8fd04e', strokeWidth: 7 }),
    size: [80, 80],
    bleed: [2, 2, 2, 2],
  },
}
