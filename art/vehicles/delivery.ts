/** The five looks of the player's own truck, from the three-wheeler to the one with the red flower. */

import { sprite } from '../house/sprite.ts'
import {
  at,
  circle,
  dim,
  ellipse,
  fade,
  line,
  lit,
  open,
  type Pt,
  path,
  points,
  poly,
  repeat,
  turned,
} from '../kit/index.ts'
import { C } from '../palette.ts'
import { seated } from './rider.ts'
import { type Dir, oblong, pile, type Rig, rig } from './rig.ts'
import { bed, FLOOR, truckOf } from './truck.ts'

const FRUIT = ['#f5a13b', '#8ccf56', '#ee6a4a']

/** One wheel in front, a wooden box behind, and between them somebody who drives in the open. */
function threeWheeler(dir: Dir) {
  const r = rig(dir, 1.4, 0.6)
  const { width, slab } = r
  const box =
    slab(oblong(0.03, 17, 0.78, 21), 0, width, '#7a5a58') +
    slab(oblong(0.04, 21, 0.77, 36), 0, 0.04, C.woodLit) +
    pile(r, 0.1, 0.72, 30, FRUIT, 7) +
    slab(oblong(0.04, 21, 0.77, 36), width - 0.04, width, C.woodLit) +
    slab(r.showsFront ? oblong(0.74, 21, 0.78, 36) : oblong(0.04, 21, 0.08, 36), 0, width, C.woodLit)
  const seat =
    slab(points('0.8 14, 1.06 14, 1.02 26, 0.8 30'), 0.14, width - 0.14, C.jade) +
    slab(oblong(0.8, 30, 1.0, 36), 0.12, width - 0.12, C.door) +
    slab(points('1.0 14, 1.14 14, 1.14 17, 1.0 17'), 0.1, width - 0.1, dim(C.jade, 0.1))
  const driver = seated(
    r.showsFront ? 'front' : 'back',
    r.spot(0.88, 0.3, 38),
    GRIPS.map(grip => r.spot(...grip)),
  )
  const body = r.sorted([
    [0.4, box],
    [0.9, seat + driver.body],
    [1.2, r.wheel(1.24, 12, width / 2 + 0.05) + steering(r) + driver.hands],
  ])
  return sprite(r.wheel(0.34, 12, 0.12) + body + r.wheel(0.34, 12.5, width + 0.02), r.ground())
}

/** Where the hands lie: the ends of the handlebar, bent back towards the seat. */
const GRIPS: [a: number, b: number, z: number][] = [
  [0.99, 0.1, 57],
  [0.99, 0.5, 57],
]

function steering({ spot, width, slab, showsFront }: Rig) {
  const middle = width / 2
  const shield = slab(points('1.08 18, 1.16 18, 1.12 46, 1.07 46'), 0.14, width - 0.14, C.jade)
  const fork = line(open([spot(1.24, middle, 14), spot(1.1, middle, 54)]), '#7f8ea3', 6)
  const bar = [spot(...GRIPS[0]), spot(1.09, 0.14, 56), spot(1.09, width - 0.14, 56), spot(...GRIPS[1])]
  const lamp = showsFront ? circle(...spot(1.17, middle, 42), 6, '#fff3b8', { stroke: C.ink, strokeWidth: 1.6 }) : ''
  return shield + fork + line(open(bar), C.ink, 5) + lamp
}

/** Canvas over hoops. */
function covered(r: Rig, end: number) {
  const canvas = '#ead7a8'
  const { spot, width } = r
  const top = r.boxy(0.05, FLOOR + 14, end - 0.01, 74, [0, 0, 14, 14])
  const hoop = (a: number) =>
    line(open([spot(a, width, FLOOR + 16), spot(a, width, 72), spot(a, 0.06, 74)]), dim(canvas, 0.28), 2.4, {
      opacity: 0.7,
    })
  return (
    bed(r, null, end, C.leafDim) +
    r.slab(top, 0.02, width, canvas) +
    [0.3, 0.55, 0.8].map(share => hoop(end * share)).join('')
  )
}

/** A closed box with a stripe and a sign on its side. */
function closed(colour: string, stripe: string, sign: (place: Pt) => string) {
  return (r: Rig, end: number) => {
    const { width, slab, onSide } = r
    return (
      slab(oblong(0.02, 11, end + 0.03, FLOOR), 0, width, '#7a5a58') +
      slab(r.boxy(0.02, FLOOR, end, 80, [3, 3, 7, 7]), 0, width, colour) +
      onSide(oblong(0.03, FLOOR + 7, end - 0.01, FLOOR + 17), width + 0.002, r.tone(stripe, 0, 1, 0)) +
      onSide(oblong(0.05, 73, end - 0.03, 78), width + 0.002, r.tone(stripe, 0, 1, 0)) +
      sign(r.spot(end / 2, width, 53))
    )
  }
}

const apple = ([x, y]: Pt) =>
  ellipse(x, y, 13, 13.5, fade('#ff8f60', C.redDim)) +
  ellipse(x - 4, y - 5, 3, 4, '#ffd9c0', { opacity: 0.8 }) +
  line(`M${x} ${y - 12}L${x + 2} ${y - 19}`, C.woodDim, 3) +
  path(`M${x + 1} ${y - 14}q8 -8 14 -3q-5 7 -14 3Z`, C.leaf)
const star = ([x, y]: Pt) => {
  const ray = (i: number): Pt => {
    const [angle, reach] = [(i / 10) * 2 * Math.PI - Math.PI / 2, i % 2 ? 7 : 16]
    return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach]
  }
  return path(poly(Array.from({ length: 10 }, (_, i) => ray(i))), C.red, { stroke: '#ffe9a8', strokeWidth: 2 })
}

/** The flower that honours the best driver. */
function redFlower({ spot, width }: Rig) {
  const petal = (i: number) => turned(i * 45, ellipse(0, -8, 5, 7, i % 2 ? C.red : lit(C.red, 0.25)))
  const ribbons = line('M0 0L-9 17M0 0L8 18', C.red, 5)
  return at(...spot(1.57, width / 2, 27), ribbons + repeat(8, petal) + circle(0, 0, 5, C.gold))
}

const LONGER = 0.3
const AXLES = [0.24, 0.54]

export const DELIVERY: Record<string, (dir: Dir) => string> = {
  '1sanlun': threeWheeler,
  '2huoche': dir => truckOf(dir, { colour: C.sky, cargo: r => bed(r, FRUIT) }),
  '3huoche': dir => truckOf(dir, { colour: C.leaf, longer: 0.14, axles: AXLES, cargo: covered }),
  '4huoche': dir =>
    truckOf(dir, { colour: C.red, longer: LONGER, axles: AXLES, cargo: closed('#fffaf0', C.red, apple) }),
  '5huoche': dir =>
    truckOf(dir, {
      colour: C.gold,
      roof: C.red,
      longer: LONGER,
      axles: AXLES,
      badge: redFlower,
      cargo: closed(C.gold, C.red, star),
    }),
}
