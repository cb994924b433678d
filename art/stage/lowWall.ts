/** The low wall around the yard, with an open gate. */
import {
  at,
  blot,
  bricks,
  dim,
  fade,
  g,
  grad,
  line,
  lit,
  n,
  open,
  type Pt,
  path,
  poly,
  rect,
  repeat,
  rng,
} from '../kit/index.ts'
import { seen, WALL_AWAY } from './camera.ts'
import { type Hour, lighted, outlined, SHADOW } from './hours.ts'

const TILES = '#a0bdd0'
const WOOD = '#c08a5a'
/**
 * Shared by the ends of the wall and the posts, so that the posts stay on the edges of the gap.
 * The leaves are hung at 0.385, a little inside it, and do not follow this number.
 */
const HALF_GATE = 0.41
const ROW = 15

/**
 * The leaves open outwards, away from the yard, so they are painted first and the wall and posts
 * come over them. The weeds are last, in front of the wall's foot.
 */
export const lowWall = (hour: Hour) =>
  lighted(hour, 'earth', [
    outlined([gateLeaf(-0.385, 1), gateLeaf(0.385, -1)], 2),
    blot(0, 874, 420, 20, SHADOW, 0.3),
    outlined([piece(-2, -HALF_GATE), piece(HALF_GATE, 0.78)]),
    outlined([post(-HALF_GATE), post(HALF_GATE)]),
    weeds(),
  ])

function piece(from: number, to: number) {
  // Two opposite corners are enough: the lower left gives x and foot, the upper right gives the
  // right edge and the top. The wall is then drawn in plain pixels from its upper left corner.
  const [x, foot] = seen(from, 0, WALL_AWAY)
  const [right, top] = seen(to, 0.26, WALL_AWAY)
  const [w, h] = [right - x, foot - top]
  // The place is part of the seed, so the two pieces do not share their stains.
  const random = rng(`wall${from}`)
  // About one stain for every 90 of width. Their middles keep 30 from the sides, so a piece has to
  // be wider than 60.
  const damp = repeat(w / 90, () => blot(random.range(30, w - 30), random.range(30, h - 34), 34, 10, '#e6c594', 0.6))
  const stones = bricks(w, 28, '#cbbfb4', `stones${from}`, { size: [40, 14], mortar: '#a79c98' })
  const underTiles = rect(0, 14, w, 12, fade(SHADOW, '#f0d8b0'), 0, { opacity: 0.28 })
  return at(
    x,
    top,
    rect(0, 0, w, h, fade('#fff4dc', '#f0d8b0')) + at(0, h - 26, stones) + damp + underTiles + tiledTop(w),
  )
}
/** Rows of tiles on top of a wall, with their round ends. */
export function tiledTop(w: number) {
  // Rounded down, so that no tile is cut. A wall 100 wide has six rows and 10 left over, which the
  // slope painted above still covers.
  const rows = Math.floor(w / ROW)
  // An end is 14 wide in a row of 15, leaving a gap of 1 to the next.
  const ends = repeat(rows, i => `M${n(i * ROW)} -2V9a7 6 0 0 0 14 0V-2Z`)
  return (
    path(ends, fade(lit(TILES, 0.1), dim(TILES, 0.2))) +
    path(`M-6 1L4 -16H${n(w - 4)}L${n(w + 6)} 1Z`, fade(lit(TILES, 0.2), dim(TILES, 0.12))) +
    line(
      repeat(rows, i => `M${n(11 + i * ROW)} -13V0`),
      dim(TILES, 0.35),
      2,
      { opacity: 0.55 },
    ) +
    line(`M2 -17H${n(w - 2)}`, dim(TILES, 0.3), 7) +
    line(`M3 -19H${n(w - 4)}`, lit(TILES, 0.65), 2.2, { opacity: 0.9 })
  )
}

function post(x: number) {
  const stone = grad(
    [
      [0, '#f3e4cc'],
      [0.5, '#e7d2b4'],
      [1, '#c9ad98'],
    ],
    0,
    0,
    1,
    0,
  )
  // Drawn upwards from 0, 0 at its foot: body, stones, a shaded right side, and then the cap over
  // the upper edge.
  const drawing = [
    rect(-17, -134, 34, 134, stone),
    at(
      -17,
      -134,
      g(bricks(34, 134, '#d8c6b2', `post${x}`, { size: [20, 15], joint: 2.4, mortar: '#b9a596' }), { opacity: 0.8 }),
    ),
    rect(8, -134, 9, 134, SHADOW, 0, { opacity: 0.2 }),
    path('M-28 -132L-16 -152H16L28 -132Q0 -126 -28 -132Z', fade(lit(TILES, 0.2), dim(TILES, 0.16))),
    line('M-17 -153H17', dim(TILES, 0.3), 6),
    line('M-12 -148L-18 -134M0 -150V-131M12 -148L18 -134', dim(TILES, 0.35), 2, { opacity: 0.6 }),
  ]
  // Slightly nearer than the wall, so the post stands before the ends of the pieces it closes.
  return at(...seen(x, 0, WALL_AWAY - 0.03), g(drawing))
}

/** Opened outwards; `side` is where its hinge is not. */
function gateLeaf(x: number, side: 1 | -1) {
  const [hinge, end] = [seen(x, 0, WALL_AWAY), seen(x + side * 0.1, 0, WALL_AWAY + 0.32)]
  // Counts `along` from hinge to free edge and `up` in pixels. Heights shrink by 8 in 100 towards
  // the far edge: an `up` of 50 is 50 at the hinge and 46 at the end. Everything on the leaf goes
  // through here and so keeps its perspective.
  const place = (along: number, up: number): Pt => [
    hinge[0] + (end[0] - hinge[0]) * along,
    hinge[1] + (end[1] - hinge[1]) * along - up * (1 - along * 0.08),
  ]
  const joints = [0.25, 0.5, 0.75].map(along => open([place(along, 6), place(along, 98)]))
  return (
    path(poly([place(0, 4), place(1, 4), place(1, 92), place(0, 104)]), fade(lit(WOOD, 0.2), dim(WOOD, 0.12))) +
    line(joints.join(''), dim(WOOD, 0.5), 2, { opacity: 0.6 }) +
    line(open([place(0, 80), place(1, 76)]) + open([place(0, 26), place(1, 26)]), dim(WOOD, 0.35), 5)
  )
}

function weeds() {
  const random = rng('weeds')
  return repeat(18, i => {
    const blades = line(
      'M0 0q-3 -12 -11 -17M1 0q0 -14 -1 -23M2 0q3 -11 12 -15',
      random.pick(['#6aa34a', '#7fb653', '#8fc25c']),
      4,
    )
    // Tufts stand 26 apart from -270 to 172, each moved by up to 6, so the row does not look
    // measured.
    return at(-270 + i * 26 + random.range(-6, 6), 868 + random.range(0, 6), blades, random.range(0.7, 1.3))
  })
}
