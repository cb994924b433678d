/** The islet's landmark: a pavilion on a stone terrace, two tiles wide, and its image in the lake. */
import { terrace } from '../../house/deck.ts'
import { roof, sprite } from '../../house/index.ts'
import {
  at,
  circle,
  dim,
  each,
  ellipse,
  line,
  lit,
  mix,
  open,
  type Pt,
  path,
  poly,
  rect,
  repeat,
} from '../../kit/index.ts'
import { frame, shadow } from '../../kit/iso.ts'
import { C } from '../../palette.ts'
import { drum, lantern, stool, tuft } from '../../props/index.ts'
import { RED } from './brush.ts'

const f = frame(2, 2)
const FLOOR = 18
const EAVE = 101
/** Where the columns stand, and the gap for the steps. */
const [FAR, NEAR] = [0.36, 1.64]
const GAP = [0.66, 1.34]
const PAVING = '#dccdb4'

/** Large flags, each worn a little differently. */
function paving() {
  const [from, to, count] = [0.26, 1.74, 5]
  const side = (to - from) / count
  const flag = (i: number) => {
    const [x, y] = [from + (i % count) * side, from + Math.floor(i / count) * side]
    const corners = [f(x, y, FLOOR), f(x + side, y, FLOOR), f(x + side, y + side, FLOOR), f(x, y + side, FLOOR)]
    return path(poly(corners), [PAVING, lit(PAVING, 0.3), dim(PAVING, 0.07)][(i * 7 + (i >> 2)) % 3], {
      stroke: dim(PAVING, 0.22),
      strokeWidth: 1.2,
    })
  }
  return repeat(count * count, flag)
}

const column = (x: number, y: number) => {
  const [left, foot] = f(x, y, FLOOR)
  return at(left, foot, drum(8, 5, C.stone) + rect(-4.6, FLOOR - EAVE, 9.2, EAVE - FLOOR - 4, RED))
}

/** A rail with a lattice, to lean on and look at the lotus. */
function rail(from: Pt, to: Pt) {
  const along = (share: number, z: number) =>
    f(from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share, FLOOR + z)
  const bar = (z: number, colour: string, width: number) => line(open([along(0, z), along(1, z)]), colour, width)
  const count = Math.max(2, Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) / 0.16))
  const sticks = repeat(count + 1, i => line(open([along(i / count, 2), along(i / count, 17)]), C.woodDim, 2.6))
  return sticks + bar(5, C.wood, 3.4) + bar(19, C.redDim, 5.4) + bar(20, C.red, 3)
}

const teaTable = at(
  ...f(0.94, 1.34, FLOOR),
  at(-24, 3, stool(C.stone)) +
    drum(6, 13, C.stone) +
    at(0, -13, drum(16, 4, lit(C.stone, 0.4))) +
    at(25, 5, stool(C.stone)),
)

/** Damp creeps up where the wall meets the grass, but not behind the steps. */
const damp = () => {
  const foot = (from: Pt, to: Pt) => open([f(...from, 2), f(...to, 2)])
  const edges = foot([0.15, 1.86], [0.7, 1.86]) + foot([1.3, 1.86], [1.86, 1.86]) + foot([1.86, 1.86], [1.86, 0.15])
  return line(edges, mix(C.stoneDim, C.leafDim, 0.45), 4, { opacity: 0.5 })
}
const grass = each('-132 -68 .9, -22 -4 1, 10 5 1.1, 66 -25 .9, 128 -60 1', (x, y, size) =>
  at(x, y, tuft(size, C.leaf)),
)

export function pavilion() {
  const top = roof(f, [0.3, 0.3, 1.7, 1.7], EAVE, {
    type: 'hip',
    ridge: 'x',
    kind: 'tile',
    color: C.jade,
    rise: 54,
    curl: 15,
    wallColor: '#f6d9a8',
    ruin: 0,
    seed: 3,
    over: 0.2,
    peak: true,
  })
  const body = [
    terrace(f, [0.3, 0.3, 1.7, 1.7], FLOOR) + damp(),
    paving(),
    column(FAR, FAR),
    rail([FAR, FAR], [NEAR, FAR]) + rail([FAR, FAR], [FAR, NEAR]),
    column(NEAR, FAR) + column(FAR, NEAR),
    teaTable,
    rail([NEAR, FAR], [NEAR, NEAR]) + rail([FAR, NEAR], [GAP[0], NEAR]) + rail([GAP[1], NEAR], [NEAR, NEAR]),
    column(NEAR, NEAR),
    top,
    circle(...f(1, 1, EAVE + 58), 6.4, C.gold),
    each('-134 -163, 134 -163', (x, y) => at(x, y, lantern(0.95))),
  ]
  return sprite(body.join(''), shadow(f, 0.14, 0.14, 1.86, 1.86)) + grass
}

/** Its roof and its two lanterns on the ripples before the islet. (0, 0) is the pavilion's. */
export const mirroredPavilion = () =>
  repeat(5, i => {
    const opacity = 0.5 - i * 0.07
    return ellipse(i % 2 ? 5 : -4, 44 + i * 9, 92 - i * 17, 4.2, mix(C.waterDim, dim(C.jade, 0.2), 0.6), { opacity })
  }) +
  each('-131 12 9, -134 19 6, 131 12 9, 134 19 6', (x, y, half) => ellipse(x, y, half, 2.6, C.red, { opacity: 0.34 }))
