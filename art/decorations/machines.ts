/** Retired machines, and a few that still work. */
import { art } from '../buildings/art.ts'
import type { Part } from '../house/motion.ts'
import {
  at,
  circle,
  dim,
  ellipse,
  foot,
  line,
  lit,
  open,
  type Pt,
  path,
  points,
  poly,
  repeat,
  soft,
} from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { beam, drum, pole, pond } from '../props/index.ts'
import { loco, oblong, type Rig, rig } from '../vehicles/index.ts'
import { type Decorations, piece } from './piece.ts'

/**
 * Bonnet and mudguard take it as it is; the body uses a darker shade of it.
 */
const TRACTOR = '#d9543f'

/**
 * Places are given as along, across and height. The column leans back from 0.86 to 0.72, towards
 * the seat. Its foot at height 48 is inside the bonnet, which is 52 high and drawn later, so only
 * the upper part shows.
 */
function steeringWheel({ spot, width }: Rig) {
  const [x, y] = spot(0.72, width / 2, 62)
  return (
    line(open([spot(0.86, width / 2, 48), [x, y]]), C.ink, 3.4) +
    ellipse(x, y, 8, 5, 'none', { stroke: C.ink, strokeWidth: 3.4 })
  )
}

/** Two great wheels, two small ones, a chimney: the star of its day. */
function tractor() {
  const r = rig('py', 1.5, 0.72)
  const { spot, width, slab, boxy, wheel } = r
  const bonnet = slab(boxy(0.78, 24, 1.42, 52, [2, 4, 10, 4]), 0.16, width - 0.16, TRACTOR)
  // Set at 1.425, a hair beyond the bonnet's end at 1.42, so that the bars lie on its front.
  const grille = [0.24, 0.34, 0.44].map(b => line(open([spot(1.425, b, 29), spot(1.425, b, 45)]), '#fff0c8', 3))
  const lamps = [0.12, width - 0.12].map(b =>
    circle(...spot(1.4, b, 46), 5, '#fff3b8', { stroke: C.ink, strokeWidth: 1.6 }),
  )
  const seat =
    slab(oblong(0.3, 36, 0.6, 42), 0.2, width - 0.2, C.woodDim) +
    slab(points('0.26 36, 0.32 36, 0.3 62, 0.24 62'), 0.2, width - 0.2, C.woodDim)
  const body = slab(oblong(0.2, 20, 0.9, 34), 0.12, width - 0.12, dim(TRACTOR, 0.12))
  // Starts at height 52, the top of the bonnet.
  const pipe = pole(...spot(1.18, width / 2, 52), 30, 6, '#6a5a70')
  const far = wheel(0.36, 26, 0.14, C.gold) + wheel(1.22, 15, 0.2, C.gold)
  // The great wheel stands 0.06 further out than the small one and is drawn after it. The guard
  // spans 0.08 to 0.64, whose middle is the wheel's own 0.36.
  const near = wheel(1.22, 15, width, C.gold) + wheel(0.36, 27, width + 0.06, C.gold)
  const guard = slab(points('0.08 50, 0.64 50, 0.58 56, 0.14 56'), width - 0.14, width + 0.06, TRACTOR)
  // Painted from the far side to the near side. Half of the length 1.5 is 0.75, so subtracting
  // that spot brings the middle of the tractor to (0, 0).
  return at(
    ...minus(spot(0.75, width / 2)),
    r.ground() + far + body + seat + steeringWheel(r) + bonnet + grille.join('') + lamps.join('') + pipe + near + guard,
    1,
  )
}
const minus = ([x, y]: Pt): Pt => [-x, -y]

/**
 * The tube is drawn level and then turned by -34 degrees, which lifts the end with the glass. The
 * golden knob comes after it, to cover the joint where the three legs meet at (0, -46).
 */
const telescope =
  foot(24, 9) +
  beam([-22, 6], [0, -46], 5) +
  beam([22, 8], [0, -46], 5) +
  beam([2, -14], [0, -46], 5) +
  at(
    0,
    -54,
    path('M-34 -6H10V6H-34Z', '#5f7fb8') +
      path('M10 -8H38V8H10Z', lit('#5f7fb8', 0.2)) +
      path('M-34 -6H10V-2H-34ZM10 -8H38V-3H10Z', lit('#5f7fb8', 0.5)) +
      path('M8 -9H13V9H8ZM36 -10H42V10H36Z', C.gold) +
      path('M-42 -4H-34V4H-42Z', C.ink) +
      ellipse(42, 0, 3, 9, '#c5f1f4'),
    1,
    -34,
  ) +
  circle(0, -48, 5, C.gold) +
  path('M34 -112L36 -106L42 -104L36 -102L34 -96L32 -102L26 -104L32 -106Z', '#fff3b8')

/** Drops that fly up and fall back. */
const jet: Part = {
  name: 'water',
  svg:
    path('M-5 4C-9 -6 -3 -14 0 -20C3 -14 9 -6 5 4Z', '#d9f6f6') +
    circle(-13, 8, 4, '#c5eef0') +
    circle(13, 8, 4, '#c5eef0'),
  motion: { kind: 'rise', seconds: 1.6, pixels: 36, copies: 4 },
  contour: false,
}
/**
 * Ends 18 below its start for any height. The height is that of the control point, so the water
 * stays well under it: 34 gives only 12.5 at the middle of the curve.
 */
const arc = (side: 1 | -1, reach: number, height: number) =>
  path(`M0 0Q${side * reach * 0.5} ${-height} ${side * reach} 18`, 'none', {
    stroke: '#dff7f6',
    strokeWidth: 5,
    strokeLinecap: 'round',
  })
/**
 * Heads sit 3 left of their stems. The second stem ends 10 right and 5 up, hence x + 7 and y - 5.
 */
const note = (x: number, y: number, colour: string) =>
  path(`M${x} ${y}v-16l10 -3v14`, 'none', { stroke: colour, strokeWidth: 2.8 }) +
  ellipse(x - 3, y, 4, 3, colour) +
  ellipse(x + 7, y - 5, 4, 3, colour)
/**
 * Each tier stands on the sum of the heights below: 14, then 14 + 28 = 42, then 50, then 66. A new
 * height moves everything above it, and also the jet that MACHINES places at 76.
 */
const fountain =
  at(0, 67, pond(1.8, 1.8, 0)) +
  drum(34, 14, '#e3dacb', 38, C.water) +
  at(0, -14, drum(9, 28, '#d3ccc4')) +
  at(0, -42, drum(12, 8, '#e3dacb', 25, C.water)) +
  at(0, -50, drum(5, 16, '#d3ccc4')) +
  at(0, -66, drum(6, 5, C.gold, 11, C.waterLit)) +
  at(0, -52, arc(1, 34, 22) + arc(-1, 34, 22)) +
  at(0, -18, arc(1, 60, 34) + arc(-1, 60, 34) + arc(1, 46, 8) + arc(-1, 46, 8)) +
  note(-62, -44, C.red) +
  note(54, -58, '#7a55b0')

/** An engine on its last piece of track. */
function engine() {
  const f = frame(2, 3)
  // A flat piece at one height; it gives only the outline, and the caller picks the colour.
  const strip = (x0: number, x1: number, y0: number, y1: number, z: number) =>
    poly([f(x0, y0, z), f(x1, y0, z), f(x1, y1, z), f(x0, y1, z)])
  // A dark face at -2 under a light one at 2 gives the wood its thickness. The eighth sleeper ends
  // at 2.79, short of the rails' end at 2.95.
  const sleeper = (i: number) => {
    const y = 0.12 + i * 0.36
    return path(strip(0.5, 1.5, y, y + 0.15, -2), C.woodDim) + path(strip(0.5, 1.5, y, y + 0.15, 2), C.wood)
  }
  const rail = (x: number) =>
    line(open([f(x, 0.05, 4), f(x, 2.95, 4)]), '#6a5a66', 6) +
    line(open([f(x, 0.05, 6), f(x, 2.95, 6)]), '#d5d6df', 2.4)
  const track =
    path(soft([f(0.35, 0.05), f(1.65, 0.05), f(1.65, 2.95), f(0.35, 2.95)], 14), '#cbb89b') +
    repeat(8, sleeper) +
    rail(0.74) +
    rail(1.26)
  // The track is drawn from the corner given to frame, so the 2, 3 in ground must match it.
  return art({
    w: 2,
    l: 3,
    yard: 'none',
    volumes: [],
    ground: [[2, 3, track]],
    props: [[1.42, 2.78, loco('py', '#3f7fa8')]],
  })
}

/**
 * The engine stands here by itself because it already returns finished art; the others still have
 * to go through piece.
 */
export const MACHINES: Decorations = {
  老式火车头: engine,
  旧拖拉机: () => piece(tractor(), 2, 2),
  望远镜: () => piece(telescope),
  音乐喷泉: () => piece(fountain, 2, 2, [[1, 1, 76, jet]]),
}
