/** Trucks: a driver's cab, and behind it whatever carries the goods. */

import { sprite } from '../house/sprite.ts'
import { dim, ellipse, line, open, path, points, poly } from '../kit/index.ts'
import { C } from '../palette.ts'
import { ahead, type Dir, oblong, pile, type Rig, rig } from './rig.ts'

const GLASS = '#d5f3f5'
const SHINE = '#fff'
export const FLOOR = 15
/** Where the goods end and the cab begins on the smallest truck. */
const BED_END = 0.92
const LENGTH = 1.62
const WIDTH = 0.74

/** Open bed with wooden sides. */
export function bed(r: Rig, load: string[] | null, end = BED_END, wood: string = C.woodLit) {
  const { spot, width, slab } = r
  const side = (b: number) => {
    const board = slab(oblong(0.04, FLOOR, end, FLOOR + 18), b - 0.04, b, wood)
    const joints = [5, 11].map(z =>
      line(open([spot(0.05, b, FLOOR + z), spot(end - 0.01, b, FLOOR + z)]), C.woodDim, 1.5, { opacity: 0.6 }),
    )
    const posts = [0.08, end * 0.51, end - 0.05].map(a =>
      line(open([spot(a, b, FLOOR - 1), spot(a, b, FLOOR + 20)]), C.woodDim, 3.4),
    )
    return board + joints.join('') + posts.join('')
  }
  const gate = (a: number) => slab(oblong(a, FLOOR, a + 0.04, FLOOR + 18), 0, width, wood)
  const [first, last] = r.showsFront ? [0.04, end - 0.04] : [end - 0.04, 0.04]
  const floor = slab(oblong(0.02, 11, end + 0.03, FLOOR), 0, width, '#7a5a58')
  const fruit = load ? pile(r, 0.1, end - 0.04, FLOOR + 10, load, 8) : ''
  return floor + side(0.04) + gate(first) + fruit + gate(last) + side(width)
}

function front(r: Rig, colour: string) {
  const { spot, width, slab, tone } = r
  const pane = [spot(1.425, 0.1, 38), spot(1.425, width - 0.1, 38), spot(1.345, width - 0.1, 59), spot(1.345, 0.1, 59)]
  const grille = r.onEnd(oblong(0.12, 16, width - 0.12, 29), 1.56, dim(colour, 0.42))
  const bars = [0.2, 0.37, 0.54].map(b =>
    line(open([spot(1.56, b, 18), spot(1.56, b, 27)]), C.white, 2.4, { opacity: 0.8 }),
  )
  const lamps = [0.1, width - 0.1].map(b =>
    ellipse(...spot(1.565, b, 29), 5, 6, '#fff3b8', { stroke: C.ink, strokeWidth: 1.4 }),
  )
  return (
    path(poly(pane), tone(GLASS, 0.5, 0, 0.1)) +
    line(open([spot(1.42, width * 0.62, 40), spot(1.35, width * 0.45, 57)]), SHINE, 4, { opacity: 0.7 }) +
    grille +
    bars.join('') +
    lamps.join('') +
    slab(oblong(1.53, 8, 1.62, 14), 0, width, '#e9e2da')
  )
}
function rearWindow({ spot, width, tone }: Rig) {
  const pane = [
    spot(0.98, 0.14, 42),
    spot(0.98, width - 0.14, 42),
    spot(0.985, width - 0.14, 57),
    spot(0.985, 0.14, 57),
  ]
  return path(poly(pane), tone(GLASS, 1, 0, 0))
}

function door({ spot, width, onSide, tone }: Rig, colour: string) {
  return (
    onSide(points('1.03 38, 1.37 38, 1.3 57, 1.03 57'), width - 0.035, tone(GLASS, 0, 1, 0)) +
    line(open([spot(1.1, width - 0.03, 41), spot(1.16, width - 0.03, 55)]), SHINE, 4, { opacity: 0.6 }) +
    line(
      open([spot(1.02, width, 33), spot(1.02, width, 15), spot(1.36, width, 15), spot(1.38, width, 33)]),
      dim(colour, 0.4),
      1.6,
    ) +
    line(open([spot(1.06, width, 30), spot(1.12, width, 30)]), C.white, 2.6) +
    onSide(points('1.0 34.5, 1.55 31, 1.55 27.5, 1.0 31'), width - 0.005, C.white, { opacity: 0.9 })
  )
}

function cab(r: Rig, colour: string, roof: string) {
  const { width, slab } = r
  const bonnet = r.boxy(0.98, 11, 1.56, 40, [3, 5, 9, 0]).filter(([a, z]) => !(z > 39 && a < 1.1))
  return (
    slab(bonnet, 0.01, width - 0.01, colour) +
    slab(points('0.98 32, 1.44 34, 1.34 60, 1.3 63, 1.04 64, 0.99 60'), 0.04, width - 0.04, colour) +
    slab(points('0.97 62, 1.35 62, 1.34 66, 0.98 67'), 0.02, width - 0.02, roof) +
    (r.showsFront ? front(r, colour) : rearWindow(r)) +
    door(r, colour)
  )
}

export interface TruckPlan {
  colour: string
  /** Colour of the cab's roof. */
  roof?: string
  /** How much longer it is than the smallest one, in tiles. */
  longer?: number
  /** Rear axles; the front one follows from the length. */
  axles?: number[]
  /** Something on the front, drawn last. */
  badge?: (r: Rig) => string
  /** Draws the goods and what holds them, up to "end". */
  cargo: (r: Rig, end: number) => string
}

export function truckOf(dir: Dir, { colour, roof = C.white, longer = 0, axles = [0.3], badge, cargo }: TruckPlan) {
  const r = rig(dir, LENGTH + longer, WIDTH)
  const wheels = (radius: number, b: number) => [...axles, 1.28 + longer].map(a => r.wheel(a, radius, b)).join('')
  const parts: [number, string][] = [
    [0.5, cargo(r, BED_END + longer)],
    [1.3 + longer, cab(ahead(r, longer), colour, roof)],
  ]
  const sign = badge && r.showsFront ? badge(ahead(r, longer)) : ''
  return sprite(wheels(12, 0.2) + r.sorted(parts) + wheels(12.5, r.width + 0.02) + sign, r.ground())
}

const FRUIT = ['#f5a13b', '#8ccf56', '#ee6a4a']
/** Small farm truck with a wooden bed. */
export const truck = (dir: Dir = 'px', colour = '#4fa6c9', load: string[] | null = FRUIT) =>
  truckOf(dir, { colour, cargo: r => bed(r, load) })
