/** What is left of houses: single walls, and a shell without a roof. Low enough to lie behind everything else. */

import { stone } from '../../ground/index.ts'
import { sprite } from '../../house/index.ts'
import { at, dim, ellipse, line, lit, mix, open, type Pt, path, poly, rng } from '../../kit/index.ts'
import { type Frame, frame, onFloor } from '../../kit/iso.ts'
import { C } from '../../palette.ts'
import { tuft } from '../../props/index.ts'
import { downwards } from './brush.ts'

const PLASTER = '#e9d6b4'
type Random = ReturnType<typeof rng>
type Direction = 'x' | 'y'

/** A wall along x or y at a distance `side`, as high as `tops` tells from one end to the other. */
function wall(f: Frame, dir: Direction, side: number, from: number, to: number, tops: number[], R: Random) {
  const tint = (c: string) => (dir === 'x' ? c : dim(c, 0.2))
  const P = (t: number, z: number): Pt => {
    const along = from + (to - from) * t
    return dir === 'x' ? f(along, side, z) : f(side, along, z)
  }
  const edge = tops.map((z, i) => P(i / (tops.length - 1), z + R.range(-2, 2)))
  const behind = (p: Pt): Pt => [p[0] + (dir === 'x' ? 9 : -9), p[1] - 4.5]
  const bricks = Array.from({ length: Math.round((to - from) * 5) }, () => {
    const t = R.range(0.04, 0.86)
    const z = R.range(3, 9)
    const width = 0.12 / (to - from)
    return path(poly([P(t, z), P(t + width, z), P(t + width, z + 5), P(t, z + 5)]), tint('#d78a66'), { opacity: 0.8 })
  })
  return (
    path(poly([P(0, 0), ...edge.map(behind), P(1, 0)]), lit(tint(PLASTER), 0.35)) +
    path(poly([P(0, 0), ...edge, P(1, 0)]), downwards(tint(PLASTER), mix(tint(PLASTER), '#b98a5b', 0.5))) +
    bricks.join('')
  )
}

const FALLING = [30, 36, 22, 26, 13, 17, 6]
/** One wall, as long as a tile. */
export function ruinWall(dir: Direction, seed: number) {
  const f = frame(1, 1)
  const tops = dir === 'x' ? FALLING : [...FALLING].reverse()
  const [ax, ay] = dir === 'x' ? f(0.86, 0.92) : f(0.92, 0.86)
  const [bx, by] = dir === 'x' ? f(0.4, 0.92) : f(0.92, 0.4)
  const weeds = at(ax, ay + 4, stone(0.6)) + at(bx, by + 5, tuft(1.1, C.leaf)) + at(bx + 14, by + 10, tuft(0.8))
  return sprite(wall(f, dir, 0.92, 0, 1, tops, rng(seed + 340)) + weeds)
}

/** The shell of a house, two by two tiles: beams and roof tiles have fallen in, grass grows on the floor. */
export function ruinedHouse(seed: number, roof: string) {
  const f = frame(2, 2)
  const R = rng(`house${seed}`)
  const floor = path(poly([f(0.15, 0.15), f(1.85, 0.15), f(1.85, 1.85), f(0.15, 1.85)]), mix(C.earth, C.grassDim, 0.35))
  const place = (x: number, y: number, kids: string) => at(...f(x, y), kids)
  const heap = Array.from({ length: 9 }, () => {
    const x = R.range(0.5, 1.5)
    const y = R.range(0.5, 1.4)
    const colour = R.pick([roof, dim(roof, 0.2), lit(roof, 0.25)])
    return onFloor(f, x, y, 3, path('M0 0H17V12H0Z', colour, { transform: `rotate(${R.int(-40, 40)})` }))
  }).join('')
  const beam = (a: Pt, b: Pt, up: number) =>
    line(open([f(...a, 4), f(...b, up)]), C.woodDim, 8) + line(open([f(...a, 6), f(...b, up + 2)]), C.woodLit, 3)
  const weeds = [0.45, 0.8, 1.2, 1.55].map((x, i) =>
    place(x, 0.6 + (i % 2) * 0.8, tuft(R.range(0.9, 1.4), i % 2 ? C.leaf : C.tuft)),
  )
  const back =
    wall(f, 'y', 0.2, 0.2, 1.8, [54, 46, 50, 34, 40, 22], R) + wall(f, 'x', 0.2, 0.2, 1.8, [54, 44, 50, 30, 38, 20], R)
  const hole = (P: (t: number, z: number) => Pt) =>
    path(poly([P(0, 14), P(0.36, 14), P(0.36, 33), P(0, 33)]), mix(C.tuft, C.pine, 0.3), {
      stroke: C.woodDim,
      strokeWidth: 3.4,
    })
  const windows = hole((t, z) => f(0.62 + t, 0.2, z)) + hole((t, z) => f(0.2, 0.62 + t, z))
  const front =
    wall(f, 'x', 1.8, 0.2, 0.8, [34, 20, 10], R) +
    wall(f, 'x', 1.8, 1.25, 1.8, [6, 14, 26], R) +
    wall(f, 'y', 1.8, 0.2, 1.8, [20, 10, 16, 8, 22, 26], R)
  const outside =
    place(1, 1.95, stone(0.8)) +
    place(0.3, 1.95, tuft(1.2, C.leaf)) +
    place(1.95, 1.1, tuft(1.1)) +
    place(1.92, 0.4, stone(0.6))
  const shadow = ellipse(26, -68, 122, 60, C.shadow, { opacity: 0.16 })
  return sprite(
    floor +
      back +
      windows +
      heap +
      beam([0.5, 0.9], [1.1, 0.24], 40) +
      beam([1.5, 1.3], [0.7, 1.1], 12) +
      weeds.join('') +
      front +
      outside,
    shadow,
  )
}
