/** From the woodshop, the brickyard and the furniture maker. */
import { at, circle, dim, each, ellipse, g, line, lit, path, rect, repeat, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { flower } from '../bodies/plants.ts'
import { ball, crease, flat, round } from '../bodies/shade.ts'
import { box, patch, seam } from '../bodies/solids.ts'
import { bucket, staves } from '../bodies/vessels.ts'
import type { Icons } from '../icon.ts'

const ROSEWOOD = '#a8483a'

/** Sawn boards, laid crosswise a little. */
function planks() {
  const board = (x: number, y: number, z: number) =>
    box([x, y, z], [96, 24, 9], C.woodLit) +
    seam(`${x + 12} ${y + 8} ${z + 9}, ${x + 60} ${y + 8} ${z + 9}`, C.wood, 2.2) +
    seam(`${x + 34} ${y + 16} ${z + 9}, ${x + 86} ${y + 16} ${z + 9}`, C.wood, 2.2)
  return board(-52, -26, -22) + board(-44, 2, -22) + board(-54, -18, -10) + board(-42, 8, -10) + board(-50, -8, 2)
}

function ladder() {
  const rung = (i: number) => line(`M${-30 + i * 3.4} ${34 - i * 21}L${18 + i * 3.4} ${42 - i * 21}`, '#c98f55', 8)
  return g([
    repeat(5, rung),
    line('M-36 52L-10 -56', C.woodDim, 10),
    line('M-37 51L-11 -57', C.wood, 7),
    line('M14 58L38 -48', C.woodDim, 10),
    line('M13 57L37 -49', C.woodLit, 7),
  ])
}

/** Seven rods: two beads above the beam, five below. */
function abacus() {
  const rods = repeat(7, i => {
    const x = -42 + i * 14
    const bead = (y: number, colour: string) => ellipse(x, y, 6.4, 4.6, ball(colour))
    const counted = i % 3
    return (
      line(`M${x} -34V36`, '#8a5a3c', 2.6) +
      bead(-27 + (i % 2 ? 9 : 0), C.red) +
      repeat(4, k => bead(31 - k * 9.4 - (k >= 4 - counted ? 6 : 0), C.gold))
    )
  })
  return g([
    rect(-60, -44, 120, 88, flat(C.wood), 9) + rect(-51, -35, 102, 70, '#fbe6bd', 4),
    rods,
    rect(-53, -16, 106, 7, C.woodDim, 2),
    each('-60 -44, 46 -44, -60 30, 46 30', (x, y) => rect(x, y, 14, 14, C.gold, 5)),
  ])
}

/** A double door with lion rings. */
const doors = () =>
  g([
    rect(-46, -56, 92, 112, flat(C.woodDim), 5) + rect(-38, -48, 76, 104, flat(C.red), 2),
    rect(-31, -41, 26, 42, dim(C.red, 0.18), 3) +
      rect(5, -41, 26, 42, dim(C.red, 0.18), 3) +
      rect(-31, 10, 26, 36, dim(C.red, 0.18), 3) +
      rect(5, 10, 26, 36, dim(C.red, 0.18), 3),
    line('M0 -47V55', dim(C.red, 0.5), 3),
    circle(-11, 4, 6, C.gold) +
      circle(11, 4, 6, C.gold) +
      line('M-16 7a6 7 0 0 0 10 0M6 7a6 7 0 0 0 10 0', C.goldDim, 3.4),
    line('M-46 -52H46', lit(C.woodDim, 0.3), 4),
  ])

function bricks() {
  const brick = (x: number, y: number, z: number) => box([x, y, z], [50, 25, 20], '#92abc2')
  return brick(-50, -26, -22) + brick(4, -26, -22) + brick(-50, 4, -22) + brick(4, 4, -22) + brick(-24, -12, 0)
}

/** Hemp rope, coiled, one end hanging over. */
function rope() {
  const HEMP = '#d9a962'
  const coil = (y: number) =>
    ellipse(0, y, 50, 24, 'none', { stroke: dim(HEMP, 0.22), strokeWidth: 19 }) +
    ellipse(0, y - 2, 50, 24, 'none', { stroke: HEMP, strokeWidth: 14 })
  const twist = (y: number) =>
    repeat(22, i => {
      const a = (i / 22) * Math.PI * 2
      const [x, cy] = [Math.cos(a) * 50, y - 2 + Math.sin(a) * 24]
      return line(`M${x - 4} ${cy - 5}q5 3 7 9`, dim(HEMP, 0.35), 2.4, { opacity: 0.7 })
    })
  return g([
    coil(24) + twist(24) + coil(8) + twist(8),
    ellipse(0, -8, 48, 22, dim(HEMP, 0.62)),
    coil(-8) + twist(-8),
    line('M34 6C50 24 40 44 52 54', dim(HEMP, 0.22), 15) + line('M34 5C50 23 39 43 51 53', HEMP, 11),
    crease('M38 12l9 -2M42 24l9 -1M43 36l8 2', HEMP, 2.4),
  ])
}

/** The long padlock of old chests, with its key. */
const padlock = () =>
  g([
    line('M-34 0V-24Q-34 -40 -18 -40H22Q38 -40 38 -24V0', '#7f8ea3', 10) +
      line('M-35 -1V-25Q-35 -41 -19 -41H21', '#c3ced8', 3),
    rect(-54, -8, 108, 42, round('#93a3b5'), 10) +
      rect(-54, -8, 15, 42, '#71819a', 6) +
      rect(39, -8, 15, 42, '#5f6f8a', 6),
    circle(0, 10, 8, C.ink) + path('M-4 12H4L7 26H-7Z', C.ink),
    at(
      22,
      40,
      circle(0, 0, 12, 'none', { stroke: C.gold, strokeWidth: 7 }) + line('M-12 0H-50M-48 0V12M-38 0V10', C.gold, 7),
    ),
  ])

/** A square lattice window, a plum blossom in its middle. */
const latticeWindow = () => {
  const corner = (i: number) => turned(i * 90, line('M-42 -14H-14V-42M-42 -28H-28V-42', C.wood, 5))
  const spokes = line('M0 -42V42M-42 0H42', C.wood, 6)
  return g([
    rect(-56, -56, 112, 112, C.woodDim, 9),
    rect(-56, -59, 112, 112, flat(C.wood), 9),
    rect(-43, -46, 86, 86, '#ffeeb8', 3),
    at(
      0,
      -3,
      repeat(4, corner) + spokes + circle(0, 0, 25, C.wood) + circle(0, 0, 19, '#ffeeb8') + flower(0, 0, 19, C.red),
    ),
  ])
}

/** A big wheel with buckets, water running over it. */
const waterWheel = () => {
  const paddle = (i: number) =>
    turned(i * 45 + 10, rect(-10, -60, 20, 15, flat(C.woodDim), 3) + line('M0 0V-46', C.woodLit, 7))
  return g([
    repeat(8, paddle),
    circle(0, 0, 44, 'none', { stroke: C.woodDim, strokeWidth: 12 }) +
      circle(-1, -1, 44, 'none', { stroke: C.wood, strokeWidth: 8 }),
    circle(0, 0, 14, C.woodDim) + circle(-1, -1, 10, C.gold),
    path('M-60 40Q-44 30 -30 40T0 40T30 40T60 40V54Q60 60 52 60H-52Q-60 60 -60 54Z', flat(C.water)) +
      line('M-46 49q8 -5 16 0M10 50q8 -5 16 0', C.waterLit, 4),
    path('M34 -52C52 -46 58 -20 56 36H44C48 0 46 -28 30 -42Z', C.water) + line('M44 -38Q52 -16 50 24', C.waterLit, 4),
  ])
}

const BAMBOO = '#b9c75a'
const pole = (d: string, width = 8) =>
  line(d, dim(BAMBOO, 0.3), width + 2) + line(d, BAMBOO, width) + line(d, lit(BAMBOO, 0.6), 2, { opacity: 0.8 })
const bambooChair = () =>
  g([
    pole('M22 12V52M-22 0V38'),
    pole('M-26 -56V6M22 -50V12') +
      pole('M-26 -52Q0 -62 22 -48M-24 -34L20 -28') +
      pole('M-14 -33V0M-2 -31V2M10 -30V4', 4),
    path('M-34 8L14 -4L44 14L-6 30Z', flat('#dcd782')) + crease('M-22 11L24 1M-14 17L32 6M-8 23L40 12', BAMBOO),
    pole('M-34 8L-6 30L44 14') + pole('M-34 10V46M-6 30V60M44 14V46') + pole('M-33 30L-6 46L44 30', 5),
  ])

const duck =
  path('M-22 2C-20 20 18 22 24 -6Q14 -2 6 -4C-6 -8 -22 -8 -22 2Z', ball(C.gold)) +
  circle(-9, -12, 13, ball(C.gold)) +
  path('M-20 -14L-32 -9L-20 -5Z', C.terra) +
  circle(-12, -15, 2.6, C.ink) +
  crease('M2 6Q12 8 16 0', C.gold, 3)
const bathtub = () =>
  g([
    ellipse(0, -2, 58, 20, lit(C.woodLit, 0.4)),
    at(0, -2, staves(58, 42, C.woodLit, C.goldDim)),
    ellipse(0, -2, 58, 19, lit(C.woodLit, 0.4)) + ellipse(0, -1, 50, 14, C.water),
    at(18, -18, duck),
    each('-38 -8 13, -22 -14 15, -6 -6 12, 36 -5 12, -28 -2 11, 20 0 9', (x, y, r) => circle(x, y, r, ball('#f6fdff'))),
    circle(-30, -42, 7, '#e4f8fb') + circle(-12, -50, 5, '#e4f8fb') + circle(-4, -36, 4, '#e4f8fb'),
  ])

/** A tall glass in a carved stand. */
const dressingMirror = () =>
  g([
    line('M-38 56L-26 24M38 56L26 24M-32 42H32', ROSEWOOD, 9),
    ellipse(0, -6, 38, 52, dim(ROSEWOOD, 0.2)) +
      ellipse(-1, -7, 36, 50, flat(ROSEWOOD)) +
      ellipse(0, -6, 28, 42, flat('#c4eef0')),
    path('M-24 4L10 -42L18 -36L-20 20Z', '#fff', { opacity: 0.55 }) +
      path('M-10 30L24 -14V0L0 34Z', '#fff', { opacity: 0.45 }),
    flower(0, -56, 12, C.gold, C.red),
    circle(-38, -4, 6, C.gold) + circle(38, -4, 6, C.gold),
  ])

/** A bed like a small room: posts, a carved crown, red curtains, quilts. */
function carvedBed() {
  const post = (x: number, y: number) => box([x, y, -20], [6, 6, 74], ROSEWOOD)
  return g([
    post(-46, -36),
    patch('-40 -34 50, 40 -34 50, 40 -34 0, -40 -34 0', dim(C.red, 0.12)),
    patch('-44 -30 50, -44 30 50, -44 30 0, -44 -30 0', dim(C.red, 0.24)),
    box([-46, -36, -20], [92, 72, 16], ROSEWOOD),
    box([-42, -30, -4], [84, 62, 9], '#fff1d6') + box([-14, -30, 1], [56, 64, 9], C.red, { top: '#f2766a' }),
    at(-24, -12, ellipse(0, 0, 17, 9, ball(C.gold))),
    at(12, 10, flower(0, 0, 10, C.gold) + flower(24, 8, 8, '#ffe9c0')),
    post(40, -36) + post(-46, 30),
    box([-50, -40, 52], [100, 80, 10], ROSEWOOD, { top: '#c9685a' }),
    patch('-46 40 52, -30 40 52, -38 40 10, -46 40 4', C.red),
    post(40, 30),
    patch('50 34 52, 50 16 52, 50 30 12, 50 36 4', C.redDim),
    seam('-44 40 57, 44 40 57', C.gold, 3, 0.9) + seam('50 34 57, 50 -34 57', C.goldDim, 3, 0.9),
  ])
}

/** Carved rosewood with two fat cushions. */
const sofa = () =>
  g([
    box([-52, -28, -18], [104, 12, 62], ROSEWOOD, { top: '#c9685a' }),
    box([-52, -28, -18], [10, 58, 40], ROSEWOOD, { top: '#c9685a' }),
    box([-42, -16, -18], [84, 46, 18], ROSEWOOD),
    box([-40, -14, 0], [40, 42, 12], C.gold, { top: '#ffe08a' }) +
      box([1, -14, 0], [40, 42, 12], C.gold, { top: '#ffe08a' }),
    patch('-34 -15 34, -4 -15 34, -4 -15 14, -34 -15 14', C.red) +
      patch('6 -15 34, 36 -15 34, 36 -15 14, 6 -15 14', C.red),
    box([42, -28, -18], [10, 58, 40], ROSEWOOD, { top: '#c9685a' }),
  ])

export const WOOD: Icons = {
  planks: ['木板', planks],
  bucket: ['木桶', () => bucket(C.water, line('M-18 1q6 -4 12 0M6 3q6 -4 12 0', C.waterLit, 3))],
  ladder: ['木梯', ladder],
  abacus: ['算盘', abacus],
  doors: ['木门', doors],
  bricks: ['青砖', bricks],
  rope: ['麻绳', rope],
  padlock: ['铁锁', padlock],
  latticewindow: ['花窗', latticeWindow],
  waterwheel: ['水车', waterWheel],
  bamboochair: ['竹椅', bambooChair],
  bathtub: ['澡盆', bathtub],
  mirror: ['穿衣镜', dressingMirror],
  carvedbed: ['雕花床', carvedBed],
  sofa: ['红木沙发', sofa],
}
