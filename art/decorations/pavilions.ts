/** Small buildings that serve no purpose but pleasure. */
import { art } from '../buildings/art.ts'
import { onL, onR } from '../buildings/growth.ts'
import { at, circle, dim, each, ellipse, line, onWall, open, type Pt, path, repeat } from '../kit/index.ts'
import { leaves } from '../nature/leaves.ts'
import { C } from '../palette.ts'
import { drum, lantern, pole, pond, pot, stool, tuft } from '../props/index.ts'
import { type Decorations, piece } from './piece.ts'
import { tower } from './tower.ts'

/**
 * The walls stand 0.38 in from each edge of the 2 by 2 plot, and the corner lanterns sit just
 * outside them, at 0.26 and 1.76. They are lifted 78, a little under the wall top at 12 + 76 = 88.
 */
const pavilion = () =>
  art({
    w: 2,
    l: 2,
    seed: 95,
    yard: 'none',
    volumes: [
      {
        box: [0.38, 0.38, 1.62, 1.62],
        z: 12,
        on: 'terrace',
        height: 76,
        roof: 'hip',
        peak: true,
        rise: 62,
        curl: 15,
        roofColor: C.jade,
        trim: C.red,
        crest: true,
        inside: [
          [1.0, 1.0, drum(6, 14, C.stone) + at(0, -14, drum(17, 4, '#e3dacb'))],
          [0.72, 1.2, stool('#cfc3b4')],
          [1.28, 0.82, stool('#cfc3b4')],
          [1.24, 1.28, stool('#cfc3b4')],
        ],
      },
    ],
    props: [
      [0.26, 1.76, at(0, -78, lantern(0.9))],
      [1.78, 0.26, at(0, -78, lantern(0.9))],
    ],
  })

const BOARDS = 13
/**
 * Measured across the page. The hump falls half as much as it runs, so its ends are (-72, -36) and
 * (66, 33), while the sine lifts the middle by 34 to about (-3, -35.5).
 */
const SPAN = 138

/** The hump of the bridge: a point on its left edge, t from 0 to 1. */
const hump = (t: number): Pt => [t * SPAN - 72, t * (SPAN / 2) - 36 - Math.sin(t * Math.PI) * 34]

/**
 * Follows the hump, moved by dx and dy, so a change to the curve carries boards and rails along
 * with it. The rail runs 24 above the feet on nine points, and the five posts fall on every second
 * one.
 */
function railing(dx: number, dy: number) {
  const foot = (t: number): Pt => [hump(t)[0] + dx, hump(t)[1] + dy]
  const top = open(Array.from({ length: 9 }, (_, i): Pt => [foot(i / 8)[0], foot(i / 8)[1] - 24]))
  const posts = [0, 0.25, 0.5, 0.75, 1].map(t => pole(...foot(t), 28, 5, C.red))
  return posts.join('') + line(top, C.redDim, 6) + line(top, C.red, 3.4)
}

/** A bridge with a hump, over a brook that comes from nowhere. */
function bridge() {
  const board = (i: number) => {
    const [[x0, y0], [x1, y1]] = [hump(i / BOARDS), hump((i + 1) / BOARDS)]
    // Each board ends where the next begins, so the deck has no gaps. The step of 28 and -14 leads
    // to the far edge, and the far railing is given the same offset.
    const top = `M${x0} ${y0}L${x1} ${y1}L${x1 + 28} ${y1 - 14}L${x0 + 28} ${y0 - 14}Z`
    const side = `M${x0} ${y0}L${x1} ${y1}v7L${x0} ${y0 + 7}Z`
    return path(top, i % 2 ? C.woodLit : '#f0cd94') + path(side, C.wood)
  }
  // Painted from back to front: the far railing must come before the boards and the near one after
  // them.
  return at(0, 56, pond(1, 2, 2)) + railing(28, -14) + repeat(BOARDS, board) + railing(1, 1)
}

/** Arch of brick under ivy. */
const archway = (() => {
  // Left open at the lower right corner, so that the caller can go on from there and cut the inner
  // arch.
  const outline = (outer: number, height: number) =>
    `M${-outer} 0V${-height + outer}A${outer} ${outer} 0 0 1 ${outer} ${-height + outer}V0`
  const flat =
    path(`${outline(36, 96)}H22V-54A22 22 0 0 0 -22 -54V0Z`, C.brick) +
    repeat(9, i =>
      line(`M${-36 + (i % 2) * 3} ${-8 - i * 7}h12M${24 + (i % 2) * 2} ${-8 - i * 7}h11`, dim(C.brick, 0.35), 1.6),
    ) +
    repeat(9, i => at(0, -54, line('M0 -24V-40', dim(C.brick, 0.35), 1.6), 1, -80 + i * 20)) +
    path('M-42 0V-8H-18V0ZM18 0V-8H42V0Z', C.stone)
  const side = path('M36 18V-42C36 -62 22 -78 0 -78L12 -84C34 -84 48 -68 48 -48V12Z', dim(C.brick, 0.28))
  return (
    ellipse(8, 2, 44, 17, C.shadow, { opacity: 0.2 }) +
    side +
    onWall(0, 0, flat) +
    leaves(-26, -84, 20, 13, C.leaf, 4) +
    leaves(4, -92, 18, 11, C.leaf, 5) +
    leaves(-38, -58, 11, 15, dim(C.leaf, 0.05), 6) +
    each('-30 -86, -16 -90, 8 -92, -38 -56, -20 -80', (x, y) => circle(x, y, 3, C.pink)) +
    at(-40, -14, tuft(0.9)) +
    at(38, 22, tuft(0.9))
  )
})()

/**
 * The tower makes one tier for each colour, so a sixth glaze would add a sixth storey.
 */
const GLAZES = ['#e5705a', '#f2b04a', '#55ba98', '#5a9fd0', '#b088d0']

/** Five tiers, five glazes. */
const glazedPagoda = () =>
  art({
    w: 2,
    l: 2,
    seed: 97,
    yard: 'stone',
    volumes: tower({
      middle: 1,
      half: 0.56,
      shrink: 0.065,
      storey: 34,
      colours: GLAZES,
      tint: '#fff0c8',
      base: 14,
      // Replaces the tower's usual openings on each tier, the lowest included, so this one has no
      // door.
      openings: () => [onL(0.5, 'moon'), onR(0.5, 'moon')],
    }),
    props: [
      [0.3, 1.8, pot(1)],
      [1.8, 0.3, pot(1, C.gold, 8)],
    ],
  })

export const PAVILIONS: Decorations = {
  八角亭: pavilion,
  小木桥: () => piece(bridge(), 2, 2),
  红砖拱门: () => piece(archway),
  琉璃塔: glazedPagoda,
}
