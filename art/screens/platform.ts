/** The platform on which the list of trains lies: calm boards, and on wide screens what waits for the train beside it. */
import { sprite } from '../house/sprite.ts'
import {
  across,
  at,
  circle,
  dim,
  each,
  ellipse,
  fade,
  grain,
  line,
  lit,
  n,
  path,
  rect,
  repeat,
  rounded,
  within,
} from '../kit/index.ts'
import { blot } from '../kit/light.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const BOARD = '#e3c08c'
const IRON = '#3f8f84'
/** The edge of the platform, then one board after the other; near ones are broader. */
const EDGE = 10
const BOARDS = Array.from({ length: 13 }, (_, i) => 30 + i * 4.5)
const tops = BOARDS.map((_, i) => EDGE + BOARDS.slice(0, i).reduce((sum, height) => sum + height, 0))
const [DEPTH, BREADTH] = [tops.at(-1)! + BOARDS.at(-1)!, 48]

/** It stretches sideways, so nothing may stand upright in it. */
const boards = () =>
  BOARDS.map((height, i) => {
    const colour = [BOARD, lit(BOARD, 0.07), dim(BOARD, 0.025)][(i * 2) % 3]
    const joint = rect(0, 0, BREADTH, 2.4, '#d0a773') + rect(0, 2.4, BREADTH, 2.4, '#ecd0a0')
    return at(0, tops[i], rect(0, 0, BREADTH, height + 1, colour) + joint)
  }).join('') + rect(0, 0, BREADTH, EDGE, fade('#c99c69', '#a87a50'))

// ---- things on the platform: seen from the front, each with its foot on (0, 0) ----------------------------

const shade = (reach: number) => blot(reach * 0.12, 0, reach, reach * 0.16 + 4, '#8a5a3c', 0.5)

const post = (height: number) =>
  rect(-6.5, -height, 13, height, across(lit(IRON, 0.4), IRON, dim(IRON, 0.35), 0.4)) +
  path('M-21 0Q-19 -12 -11 -16L-9 -34H9L11 -16Q19 -12 21 0Z', across(lit(IRON, 0.3), IRON, dim(IRON, 0.35), 0.4)) +
  [36, height * 0.55, height - 12].map(up => rect(-10, -up, 20, 6, C.goldDim, 3)).join('')

/** A little roof of tiles, as all houses here have. */
const cap = (reach: number) =>
  path(
    `M${-reach} 0Q${-reach * 0.4} -12 -7 -36H7Q${reach * 0.4} -12 ${reach} 0L${reach - 5} 8H${5 - reach}Z`,
    C.terra,
  ) +
  path(`M${-reach} 0L${5 - reach} 8H${reach - 5}L${reach} 0Q0 9 ${-reach} 0Z`, dim(C.terra, 0.3)) +
  line(
    `M-4 -32Q${-reach * 0.3} -12 ${n(-reach * 0.58)} 1M0 -32V4M4 -32Q${reach * 0.3} -12 ${n(reach * 0.58)} 1`,
    dim(C.terra, 0.22),
    3,
  ) +
  circle(0, -38, 7, C.gold)

function clock() {
  const hours = repeat(12, i => {
    const [x, y] = [Math.sin((i * Math.PI) / 6), -Math.cos((i * Math.PI) / 6)]
    const from = i % 3 ? 31 : 27
    return `M${n(x * from)} ${n(y * from)}L${n(x * 34)} ${n(y * 34)}`
  })
  return (
    circle(0, 0, 48, fade(lit(IRON, 0.2), dim(IRON, 0.25))) +
    circle(0, 0, 42, C.goldDim) +
    circle(0, 0, 39, fade('#fffdf5', '#f6e7c6')) +
    line(hours, '#94643f', 3.4) +
    line('M0 0L-15 -11', C.ink, 5.4) +
    line('M0 0L15 -21', C.ink, 4) +
    circle(0, 0, 4.6, C.red)
  )
}
const clockPost = () => shade(34) + sprite(post(300) + at(0, -326, clock()) + at(0, -374, cap(64)))

/** Planed wood with a lit upper edge. */
const plank = (x: number, y: number, w: number, h: number, colour: string = C.woodLit) =>
  at(
    x,
    y,
    within(rounded(w, h, 4), [
      rect(0, 0, w, h, fade(lit(colour, 0.2), dim(colour, 0.1))),
      grain(w, h, colour, `plank${w}${y}`, { gap: 6 }),
      rect(0, 0, w, 3, lit(colour, 0.5)),
    ]),
  )

/** One end of the bench: its front leg carries the arm. */
const benchEnd = (x: number) =>
  line(`M${x} 0V-104`, dim(IRON, 0.15), 10) +
  line(`M${x - 2} -4V-96`, lit(IRON, 0.35), 3) +
  path(`M${x - 13} -102Q${x - 12} -118 ${x} -118Q${x + 12} -118 ${x + 13} -102Z`, fade('#e0ab6e', C.wood))

const bench = () =>
  shade(126) +
  sprite(
    line('M-92 -60V-160M92 -60V-160', dim(IRON, 0.3), 9) +
      plank(-106, -160, 212, 21) +
      plank(-106, -133, 212, 21) +
      path('M-112 -62L-100 -88H100L112 -62Z', fade('#e9bd83', '#d9a467')) +
      line('M-106 -75H106', dim(C.woodLit, 0.3), 2.4) +
      plank(-114, -64, 228, 14, '#cf9a60') +
      benchEnd(-112) +
      benchEnd(112),
  )

const cat = () => {
  const fur = '#f2a45e'
  return sprite(
    path('M-34 0C-44 -22 -20 -38 6 -35C32 -33 44 -14 36 0Z', fade(lit(fur, 0.3), fur)) +
      line('M8 -33q3 7 0 12M19 -30q4 7 1 12M29 -23q3 5 1 9', dim(fur, 0.22), 4) +
      path(
        'M-42 -4C-46 -18 -42 -26 -38 -34L-29 -28Q-22 -30 -15 -28L-7 -33C-4 -24 -4 -12 -10 -4C-18 2 -34 2 -42 -4Z',
        lit(fur, 0.16),
      ) +
      line('M-36 -15q4 4 8 0M-21 -15q4 4 8 0', C.ink, 2.2) +
      ellipse(-24.5, -9.5, 2.6, 1.9, '#d8605a') +
      line('M36 -3Q22 5 2 -2', fur, 10) +
      line('M36 -5Q22 3 4 -4', lit(fur, 0.3), 3),
  )
}

function suitcase(w: number, h: number, colour: string) {
  const strap = (x: number) => rect(x - 5, -h, 10, h, dim(colour, 0.4)) + rect(x - 6, -h * 0.62, 12, 9, C.gold, 2)
  const corner = (x: number, y: number) => circle(x, y, 11, dim(colour, 0.3))
  const body = within(`M${-w / 2} ${-h}h${w}v${h}h${-w}Z`, [
    rect(-w / 2, -h, w, h, fade(lit(colour, 0.28), dim(colour, 0.12)), 9),
    ...[-w / 2, w / 2].flatMap(x => [corner(x, -h), corner(x, 0)]),
  ])
  return sprite(
    line(`M-15 ${-h}v-9q0 -5 5 -5h20q5 0 5 5v9`, dim(colour, 0.45), 5.4) +
      body +
      strap(-w * 0.27) +
      strap(w * 0.27) +
      line(`M${-w / 2 + 6} ${-h + 4}H${w / 2 - 6}`, lit(colour, 0.55), 2.6),
  )
}

/** Of willow, with what somebody brings home from the market. */
const basket = () =>
  sprite(
    line('M-32 -34Q-30 -84 0 -84Q30 -84 32 -34', '#a9744a', 6) +
      path('M-26 -34q-8 -26 6 -30q2 10 6 12q0 -16 12 -18q2 12 0 18q8 -8 16 -4q-2 14 -10 22Z', C.leaf) +
      circle(10, -38, 11, fade('#ff9a7a', C.red)) +
      circle(-11, -37, 10, fade('#ffc58a', '#f08a3c')) +
      path('M-38 -36H38L30 0H-30Z', fade('#e8b877', '#c98f54')) +
      line('M-36 -25H36M-33 -13H33', '#a9744a', 2.6) +
      line('M-22 -34L-18 -2M-7 -34L-6 -2M7 -34L6 -2M22 -34L18 -2', '#f3d29a', 3) +
      line('M-38 -36H38', '#a9744a', 6),
  )

const crate = (fruit: string) =>
  sprite(
    each('-30 -52, -10 -55, 11 -54, 31 -52, -20 -62, 0 -66, 21 -63', (x, y) =>
      circle(x, y, 12, fade(lit(fruit, 0.45), dim(fruit, 0.12))),
    ) +
      rect(-44, -50, 88, 50, dim(C.wood, 0.35), 3) +
      [-50, -33, -16].map(y => plank(-46, y, 92, 14)).join('') +
      each('-41 0, 41 0', x => rect(x - 5, -51, 10, 51, C.wood, 2)),
  )

const sack = () =>
  sprite(
    path(
      'M-32 0C-46 -26 -34 -58 -15 -66L-21 -84Q0 -92 21 -84L15 -66C36 -58 46 -26 32 0Q0 6 -32 0Z',
      across('#fbe9c2', '#e9cf9d', '#c9a46e', 0.4),
    ) +
      line('M-16 -66Q0 -60 16 -66', C.red, 5) +
      line('M-24 -46Q-30 -28 -24 -12M22 -48Q28 -30 20 -14', '#c9a46e', 2.6, { opacity: 0.7 }),
  )

const wheel = () =>
  circle(0, 0, 27, '#57506c') +
  circle(0, 0, 20, C.terra) +
  line('M-18 0H18M0 -18V18M-13 -13L13 13M-13 13L13 -13', dim(C.terra, 0.35), 3.4) +
  circle(0, 0, 6, C.gold)

/** A porter's cart. */
const cart = () =>
  shade(140) +
  sprite(
    line('M-118 -48L-158 -126M-172 -122L-146 -134', C.woodDim, 8) +
      path('M-122 -56L-112 -68H124L132 -56Z', lit(C.woodLit, 0.2)) +
      plank(-124, -58, 258, 17, C.wood) +
      at(-74, -27, wheel()) +
      at(84, -27, wheel()),
  )

const flowerBasket = () =>
  line('M0 -52L-24 -6M0 -52L24 -6', C.woodDim, 2.6) +
  path('M-26 0H26Q22 24 0 26Q-22 24 -26 0Z', fade('#d9a467', '#a9744a')) +
  path(
    'M-36 4C-42 -18 -22 -28 0 -26C24 -28 42 -16 36 4Q30 16 24 4Q16 14 8 4Q0 16 -8 4Q-16 14 -24 4Q-30 16 -36 4Z',
    fade(C.leafLit, C.leafDim),
  ) +
  each(
    '-28 -4, -17 -16, -13 -1, -3 -12, 5 1, 9 -18, 16 -7, 27 -13, 28 1',
    (x, y) => circle(x, y, 6, (x + y) % 2 ? C.pink : '#f2768a') + circle(x, y, 2, '#fff3b8'),
  )
const lampPost = () =>
  shade(34) +
  sprite(
    line('M0 -262H-50Q-58 -262 -58 -254', dim(IRON, 0.1), 6) +
      line('M-4 -232Q-30 -236 -34 -260', dim(IRON, 0.1), 4) +
      post(316) +
      path('M-22 -362H22L15 -314H-15Z', fade('#fff8d8', '#ffd98a')) +
      line('M-22 -362L-15 -314H15L22 -362M0 -362V-314', dim(IRON, 0.2), 4) +
      at(0, -366, cap(38)) +
      at(-58, -200, flowerBasket()),
  )

/** Ends of boards with their nails, by board and x; they run towards the middle, as all that lies on the ground does. */
const joints = (places: string, lean: number) =>
  each(places, (board, x) => {
    const [top, height] = [tops[board] + 4, BOARDS[board] - 5]
    const aside = (down: number) => x + lean * (0.5 - down) * height
    const nails = each('-9 .28, 9 .28, -9 .74, 9 .74', (beyond, down) =>
      circle(aside(down) + beyond, top + height * down, 2, '#c39661'),
    )
    return line(`M${n(aside(0))} ${top}L${n(aside(1))} ${top + height}`, '#d0a773', 2.4) + nails
  })

const waiting = () =>
  at(78, 470, clockPost()) +
  at(252, 486, bench() + at(30, -68, cat())) +
  at(118, 524, shade(56) + suitcase(92, 62, '#b8643f') + at(4, -64, suitcase(66, 42, '#5f93b8')))

const freight = () =>
  at(330, 462, lampPost()) +
  at(
    188,
    500,
    cart() + at(-70, -64, sack()) + at(10, -64, crate('#f5a13b')) + at(92, -64, suitcase(58, 72, '#8f6aa8')),
  ) +
  at(346, 528, shade(40) + basket())

/** Its upper left corner lies at 8, 48 of the platform. */
const beside = (draw: () => string): Drawing => ({ svg: () => at(-8, -48, draw()), size: [384, 512], scale: 0.7 })

export const PLATFORM: Drawings = {
  platform: { svg: boards, size: [BREADTH, DEPTH], cuts: [20, 0, 20, 0], scale: 1 },
  'platform-left': beside(() => joints('3 260, 5 150', 0.5) + waiting()),
  'platform-right': beside(() => joints('2 150, 4 190, 6 40', -0.5) + freight()),
}
